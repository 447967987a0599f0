export { kvVoiceTextEventEmitter } from './events';
export { KvVoiceText, KvVoiceText as default } from './recognition';
export * from './types';
