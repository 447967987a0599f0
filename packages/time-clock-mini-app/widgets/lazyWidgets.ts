/*
 * Wraps two widgets so that their modules load through dynamic imports inside lazyScreen.
 */
import { lazyScreen } from '@velmora/shared-navigation';

export const RequestTorWidget = lazyScreen(async () => (await import('./RequestTorWidget')).RequestTorWidget);
export const TorInboxWidget = lazyScreen(async () => (await import('./TorInboxWidget')).TorInboxWidget);
