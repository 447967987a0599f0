import { env } from '@velmora/env';

/** The configuration is asked for from outside the store network: it is needed before the network type is known. */
export const CONFIG_SERVICE_URL = env.externalBffUrl + env.bffService;

export const MIN_ALLOWED_FORCE_REFRESH_INTERVAL = 300_000;
