export { pttEvents } from './events';
export { KVPTT } from './KVPTT';
export * from './types';
export { VOICE_FOLDER, voiceFileName, voiceFilePath } from './voiceFolder';
