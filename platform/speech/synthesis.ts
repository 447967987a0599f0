import * as Speech from 'expo-speech';
import { kvVoiceTextEventEmitter } from './events';
import { KVVoiceTextEvents, type Voice, type VoiceEventName } from './types';

const Events = KVVoiceTextEvents.textToSpeech;
const tell = (event: VoiceEventName) => kvVoiceTextEventEmitter.emit(event, {});

let chosenVoice: Voice | undefined;
/** What is being said, and where its last word begins. What an earlier text still reports is not heard. */
let saying: { readonly text: string; at: number } | undefined;
/** What a pause has cut off. */
let rest = '';

async function say(text: string, started: VoiceEventName) {
  const mine = { text, at: 0 };
  saying = mine;
  rest = '';
  const whileSaid = (action: () => void) => () => {
    if (saying === mine) action();
  };
  const end = (event: VoiceEventName) =>
    whileSaid(() => {
      saying = undefined;
      tell(event);
    });

  await Speech.stop();
  whileSaid(() =>
    Speech.speak(text, {
      voice: chosenVoice?.identifier,
      onStart: whileSaid(() => tell(started)),
      onBoundary({ charIndex }: { readonly charIndex: number }) {
        mine.at = charIndex;
      },
      onDone: end(Events.FINISHED),
      onStopped: end(Events.CANCELLED),
      onError: end(Events.CANCELLED),
    }),
  )();
}

export const synthesis = {
  speakText: (text: string) => say(text, Events.STARTED),

  // Android cannot pause, and a browser says that it has stopped. So each goes on from its last word.
  async pauseSpeaking() {
    if (!saying) return;
    rest = saying.text.slice(saying.at);
    saying = undefined;
    await Speech.stop();
    tell(Events.PAUSED);
  },

  async resumeSpeaking() {
    if (rest) await say(rest, Events.RESUMED);
  },

  async cancelSpeaking() {
    const wasBusy = saying || rest;
    saying = undefined;
    rest = '';
    await Speech.stop();
    if (wasBusy) tell(Events.CANCELLED);
  },

  getVoices: async () => ({ voices: await Speech.getAvailableVoicesAsync() }),

  setVoice(voice: Voice) {
    chosenVoice = voice;
  },
};
