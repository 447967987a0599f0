import * as Speech from 'expo-speech';
import { Platform } from 'react-native';
import { kvVoiceTextEventEmitter } from './events';
import { KVVoiceTextEvents, type Voice, type VoiceEventName } from './types';

const Events = KVVoiceTextEvents.textToSpeech;
const tell = (event: VoiceEventName) => kvVoiceTextEventEmitter.emit(event, {});

let chosenVoice: Voice | undefined;

export const synthesis = {
  speakText: (text: string) =>
    Speech.speak(text, {
      voice: chosenVoice?.identifier,
      onStart: () => tell(Events.STARTED),
      onDone: () => tell(Events.FINISHED),
      onStopped: () => tell(Events.CANCELLED),
      onError: () => tell(Events.CANCELLED),
    }),

  async pauseSpeaking() {
    if (Platform.OS === 'android') return;
    await Speech.pause();
    tell(Events.PAUSED);
  },

  async resumeSpeaking() {
    if (Platform.OS === 'android') return;
    await Speech.resume();
    tell(Events.RESUMED);
  },

  cancelSpeaking: () => Speech.stop(),
  getVoices: async () => ({ voices: await Speech.getAvailableVoicesAsync() }),

  setVoice(voice: Voice) {
    chosenVoice = voice;
  },
};
