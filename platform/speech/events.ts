/*
 * Recognition and synthesis both report through this one emitter, by event name.
 */
import { createEmitter } from '../emitter';
import type { VoiceEvent, VoiceEventName } from './types';

export const kvVoiceTextEventEmitter = createEmitter<VoiceEventName, VoiceEvent>();
