import { createEmitter } from '../emitter';
import type { EmitPttEvent, PttEventEmitter, PttEvents } from './types';

const emitter = createEmitter<keyof PttEvents, unknown>();

export const pttEvents = emitter as PttEventEmitter;
export const emit: EmitPttEvent = emitter.emit;
