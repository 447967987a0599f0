/*
 * Other modules can subscribe through `PelkoPushEvents`; sending on the same emitter goes through
 * `announce`.
 */
import { createEmitter } from '../emitter';
import type { PelkoPushEvent, PushEventEmitter, PushEventType } from './types';

const emitter = createEmitter<PushEventType, PelkoPushEvent>();

export const PelkoPushEvents: PushEventEmitter = { addListener: emitter.addListener };

export const announce = emitter.emit;
