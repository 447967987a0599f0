// How soon a talk is heard, between two browsers on this machine, and whether a whole store hears all of it.
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium, expect } from '@playwright/test';
import { createGateway, type Gateway, type Person, people, stores } from '@velmora/gateway';
import { openLine } from '@velmora/platform/walkieTalkie/line';
import { Handheld, toneMicrophoneFlags } from '../../journeys/support/walkie';
import { requireChromium } from '../lib/chromium';
import { medianOf } from './measure';

const TALKS = 9;
const LISTENERS = 200;
/** Ten seconds. */
const FRAMES = 250;
const FRAME_MS = 40;
const FRAME_BYTES = 323;

// Runs in the speaker's page. The real microphone is opened, for the time that takes; but what the app hears is
// silent until `beep()`, whose time is therefore known. The delay of sound hardware is not in the figure.
const MOUTH = `(() => {
  addEventListener('mousedown', () => (window.pressedAt = Date.now()), true);
  AudioContext.prototype.createMediaStreamSource = function () {
    const mouth = new GainNode(this);
    const silence = new ConstantSourceNode(this, { offset: 0 });
    silence.connect(mouth);
    silence.start();
    window.beep = () => {
      const tone = new OscillatorNode(this);
      tone.connect(mouth);
      window.beepedAt = Date.now();
      tone.start();
      tone.stop(this.currentTime + 0.1);
    };
    return mouth;
  };
})()`;

const BEEP_HEARD_AT = `window.sounds.flatMap(({ at, samples, rate }) => {
  const index = samples.findIndex(sample => Math.abs(sample) > 0.1);
  return index < 0 ? [] : at + (index / rate) * 1000;
})[0]`;

async function measureDelays(gateway: Gateway) {
  const browser = await chromium.launch({
    executablePath: await requireChromium(),
    args: toneMicrophoneFlags(),
  });
  async function onAir(person: Person) {
    const handheld = await Handheld.open(
      await browser.newPage({ viewport: { width: 390, height: 844 } }),
      gateway,
    );
    await handheld.goOnAir(person);
    await handheld.press('Talk: Front End');
    return handheld;
  }

  // Before anybody loads the roster: at night nobody else of the group is there to talk to.
  for (const person of [people.salaried, people.manager]) gateway.walkie.setGroups(person, [2]);
  try {
    const speaker = await onAir(people.salaried);
    const listener = await onAir(people.manager);
    await speaker.page.evaluate(MOUTH);
    const untilFirstSound = [];
    const mouthToEar = [];
    for (let talk = 0; talk < TALKS; talk++) {
      await speaker.hold('talkButton', async () => {
        await speaker.button('Release to end').waitFor();
        await sleep(1000);
        await speaker.page.evaluate('window.beep()');
        await sleep(1000);
      });
      await expect(listener.element('talkButton')).toBeEnabled();
      const between = async (from: string, to: string) =>
        (await listener.page.evaluate<number>(to)) - (await speaker.page.evaluate<number>(from));
      untilFirstSound.push(await between('window.pressedAt', 'window.sounds[0].at'));
      mouthToEar.push(await between('window.beepedAt', BEEP_HEARD_AT));
      await listener.takeSounds();
    }
    return { untilFirstSound: medianOf(untilFirstSound), mouthToEar: medianOf(mouthToEar) };
  } finally {
    await browser.close();
  }
}

function connect(gateway: Gateway, person: Person, onFrame: () => void) {
  const token = gateway.tokens.issue(person);
  return new Promise<ReturnType<typeof openLine>>(resolve => {
    const line = openLine({
      url: `${gateway.url.replace('http', 'ws')}/walkie/broker`,
      store: 'US-100',
      userId: person.login.replace(/\..*/, ''),
      token,
      renewToken: async () => token,
      presence: 'online',
      qosPublish: 0,
      qosSubscribe: 0,
      onAvailable: available => available && resolve(line),
      onPresence() {},
      onGroupChange() {},
      onFrame,
    });
    line.wake();
  });
}

async function countLostFrames(gateway: Gateway) {
  let heard = 0;
  const lines = [];
  for (const person of gateway.company.staffOf(stores.supercenter).slice(0, LISTENERS + 1))
    lines.push(await connect(gateway, person, () => heard++));

  const send = lines[0]?.senderTo([{ kind: 'store', id: 'all' }]);
  const start = Date.now();
  for (let frame = 1; frame <= FRAMES; frame++) {
    send?.(new Uint8Array(FRAME_BYTES));
    await sleep(Math.max(0, start + frame * FRAME_MS - Date.now()));
  }
  // A frame that takes longer than this is as good as lost.
  await sleep(2000);
  for (const line of lines) line.close();
  return FRAMES * LISTENERS - heard;
}

export async function measureWalkieTalkie(webFolder: string) {
  const gateway = await createGateway({ webFolder, staffCount: 400 });
  const row = (label: string, figure: number, atMost: number) => ({
    'the walkie-talkie': label,
    app: Math.round(figure),
    'at most': atMost,
    kept: figure <= atMost,
  });
  try {
    const { mouthToEar, untilFirstSound } = await measureDelays(gateway);
    return [
      row('mouth to ear, ms', mouthToEar, 250),
      row('press to first sound, ms', untilFirstSound, 300),
      row(`frames lost with ${LISTENERS} listeners`, await countLostFrames(gateway), 0),
    ];
  } finally {
    await gateway.close();
  }
}
