/*
 * Gives the mini app its own logger and files its events under 'me_mini_app'.
 */
import { DefaultLogger } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';

export const logger = DefaultLogger.clone({}, { id: 'me-mini-app' });

export const logEvent = (name: string) => telemetry.logEvent('me_mini_app', name);
