/*
 * Carries sign-on events to their listeners. Listeners get `addListener` alone; the session code
 * emits through `announce`.
 */
import { createEmitter } from '../emitter';
import type { SSOEvent, SSOEventEmitter } from './types';

const emitter = createEmitter<'ssoUserAuthentication', SSOEvent>();

export const ssoEventEmitter: SSOEventEmitter = { addListener: emitter.addListener };

export const announce = (event: SSOEvent) => emitter.emit('ssoUserAuthentication', event);
