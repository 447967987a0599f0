export { kvVoiceTextEventEmitter } from './events';
export * from './types';
export { KvVoiceText, KvVoiceText as default } from './voiceText';
