import type { Audience } from '../line';
import { decode, LONGEST_FRAME_BYTES } from './adpcm';
import { millisecondsOf, type Output, SAMPLE_RATE } from './audio';

/** Sound held back against uneven arrival. */
const LEAD_SAMPLES = 0.12 * SAMPLE_RATE;
/** After a stall more is waiting than the lead. Beyond this much, pauses are left out until the ear has caught up. */
const MOST_WAITING_SAMPLES = 0.16 * SAMPLE_RATE;
/** A line that has stalled for longer than half of this is opened anew. Only a flood piles up more. */
const LONGEST_WAITING_SAMPLES = 30 * SAMPLE_RATE;
const SILENCE_BELOW = 0.01;
/** A talk whose end got lost is over after this much silence. */
const GIVE_UP_MS = 3000;

interface HeardTalk {
  nextSample: number;
  over: boolean;
  queued: { readonly endSample: number; cutOff(): void }[];
  timer?: ReturnType<typeof setTimeout>;
}

interface Hearing {
  onTalk(from: string, to: Audience): void;
  onPlaying(playing: boolean): void;
}

/** Plays what arrives. Late words are played late, never dropped; people who speak at once are mixed. */
export function createEar(output: Output, { onTalk, onPlaying }: Hearing) {
  const talks = new Map<string, HeardTalk>();

  function forget(from: string) {
    talks.delete(from);
    if (!talks.size) onPlaying(false);
  }

  function hear(from: string, to: Audience, frame: Uint8Array) {
    // No app of ours sends it. One of some megabytes would freeze this one, and play for minutes.
    if (frame.length > LONGEST_FRAME_BYTES) return;
    const samples = decode(frame);
    const known = talks.get(from);
    if (!known && !samples.length) return;
    const talk = known ?? { nextSample: 0, over: true, queued: [] };
    const wasSilent = !talks.size;
    const begins = talk.over && samples.length > 0;
    talks.set(from, talk);
    talk.over = !samples.length;

    // Counted in whole samples: frames that meet between two samples click.
    const now = Math.ceil(output.currentTime * SAMPLE_RATE);
    const waiting = talk.nextSample - now;
    const isSkipped =
      waiting > LONGEST_WAITING_SAMPLES ||
      (waiting > MOST_WAITING_SAMPLES && samples.every(sample => Math.abs(sample) < SILENCE_BELOW));
    if (samples.length && !isSkipped) {
      if (talk.nextSample <= now) talk.nextSample = now + LEAD_SAMPLES;
      const cutOff = output.playAt(talk.nextSample / SAMPLE_RATE, samples);
      talk.nextSample += samples.length;
      talk.queued = talk.queued.filter(({ endSample }) => endSample > now);
      talk.queued.push({ endSample: talk.nextSample, cutOff });
    }

    clearTimeout(talk.timer);
    const leftMs = millisecondsOf(Math.max(0, talk.nextSample - now));
    talk.timer = setTimeout(() => forget(from), leftMs + (talk.over ? 0 : GIVE_UP_MS));

    // Last, so that the sound does not wait for the screens.
    if (begins) onTalk(from, to);
    if (wasSilent) onPlaying(true);
  }

  function silence() {
    for (const [from, { timer, queued }] of [...talks]) {
      clearTimeout(timer);
      for (const { cutOff } of queued) cutOff();
      forget(from);
    }
  }

  return { hear, silence };
}
