import { createEmitter } from '../emitter';
import type { EmitPttEvent, PttEventEmitter, PttEvents } from './types';

const emitter = createEmitter<keyof PttEvents, unknown>();

export const pttEvents = { addListener: emitter.addListener } as PttEventEmitter;
export const emit: EmitPttEvent = emitter.emit;
