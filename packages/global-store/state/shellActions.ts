import type { PermissionStatus } from '@velmora/platform/permissions';
import { defineAction } from '../defineActions';

// The shell's actions that packages below it send or wait for.

/** The home screen has become the current one. */
export const navigateHome = defineAction('core/NAVIGATE_HOME');

/** The shell registers the user anew with the push platform. */
export const pelkoOptInRequest = defineAction('core/pelko/OPT_IN_REQUEST', (optIn: boolean) => ({ optIn }));

/** "skipped": the person said "Not now", or the device could not be asked. It lasts until the app restarts. */
export type PermissionAnswer = PermissionStatus | 'skipped';

const withStatus = (status: PermissionAnswer) => ({ status });

export const setLocationStatus = defineAction('core/SET_LOCATION_STATUS', withStatus);
export const setNotificationStatus = defineAction('core/SET_NOTIFICATION_STATUS', withStatus);
