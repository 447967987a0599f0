import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, type Page } from '@playwright/test';
import type { Gateway, Person } from '@velmora/gateway';
import { toWav } from '@velmora/platform/walkieTalkie/engine';
import { App } from './App';

export const TONE_HERTZ = 440;

/** Chromium's flags for a microphone that hears a tone without end. */
export function toneMicrophoneFlags() {
  const file = join(mkdtempSync(join(tmpdir(), 'velmora-')), 'tone.wav');
  const second = Float32Array.from(
    { length: 16_000 },
    (_, at) => Math.sin((2 * Math.PI * TONE_HERTZ * at) / 16_000) / 2,
  );
  writeFileSync(file, toWav([second]));
  return ['--use-fake-device-for-media-stream', `--use-file-for-fake-audio-capture=${file}`];
}

// Runs in the page: notes all that goes to the speaker, and every microphone that is opened.
// While `socketsFail` is set, no new socket finds its server.
const PROBE = `
  window.sounds = [];
  window.microphones = [];
  window.WebSocket = class extends WebSocket {
    constructor(url, protocols) {
      super(window.socketsFail ? url + '/nowhere' : url, protocols);
    }
  };
  const start = AudioBufferSourceNode.prototype.start;
  AudioBufferSourceNode.prototype.start = function (time = 0) {
    const at = Date.now() + Math.max(0, time - this.context.currentTime) * 1000;
    window.sounds.push({ at, samples: this.buffer.getChannelData(0), rate: this.buffer.sampleRate });
    return start.call(this, time);
  };
  const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
  navigator.mediaDevices.getUserMedia = async wanted => {
    if (wanted.video) return open(wanted);
    // Noise suppression would take a steady tone for noise.
    const stream = await open({ audio: { echoCancellation: false, noiseSuppression: false, autoGainControl: false } });
    window.microphones.push(stream);
    return stream;
  };`;

// The most common distance between two upward crossings: gaps on a busy machine do not change it.
const READ_PITCH = `(() => {
  const periods = [];
  for (const { samples, rate } of window.sounds) {
    let last;
    for (let at = 1; at < samples.length; at++) {
      if (samples[at - 1] >= 0 || samples[at] < 0) continue;
      const crossing = at - samples[at] / (samples[at] - samples[at - 1]);
      if (last !== undefined) periods.push((crossing - last) / rate);
      last = crossing;
    }
  }
  return periods.length < 100 ? 0 : Math.round(0.1 / periods.sort((a, b) => a - b)[periods.length >> 1]) * 10;
})()`;

const SEEN_BEFORE = `
  for (const key of ['pttOnboardingHasBeenDisplayed', 'pttSpotlightHasBeenDisplayed', 'pttVmOnboardingHasBeenDisplayed'])
    if (top === self) localStorage.setItem(key, 'true');`;

/** A device whose speaker and microphone a journey can watch. */
export class Handheld extends App {
  /** Unless it is new, the walkie-talkie's introductions have been seen on it. */
  static async open(page: Page, gateway: Gateway, { isNew = false } = {}) {
    await page.addInitScript(PROBE + (isNew ? '' : SEEN_BEFORE));
    const handheld = new Handheld(page, gateway);
    await handheld.open({ permissions: ['geolocation', 'notifications', 'microphone'] });
    return handheld;
  }

  openTeam() {
    return this.element('myTeam').click();
  }

  /** Signs in and waits at the roster until the line is there. */
  async goOnAir(person: Person) {
    await this.signIn(person);
    await this.openTeam();
    await expect(this.walkieSwitch).toBeChecked({ timeout: 30_000 });
  }

  get walkieSwitch() {
    return this.page.getByRole('switch', { name: 'Walkie-talkie' });
  }

  /** Holds the talk or the record button for as long as `meanwhile` takes. */
  async hold(button: 'talkButton' | 'recordButton', meanwhile: () => Promise<unknown>) {
    await expect(this.element(button)).toBeEnabled();
    await this.element(button).hover();
    await this.page.mouse.down();
    await meanwhile();
    await this.page.mouse.up();
  }

  expectTone() {
    return expect.poll(() => this.page.evaluate(READ_PITCH)).toBe(TONE_HERTZ);
  }

  /** How many pieces of sound were played since the last time of asking. */
  takeSounds() {
    return this.page.evaluate<number>('window.sounds.splice(0).length');
  }

  isMicrophoneOpen() {
    return this.page.evaluate<boolean>('window.microphones.some(stream => stream.active)');
  }
}
