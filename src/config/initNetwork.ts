/*
 * Passes the environment's internal URL to KVNetwork when called, not on import.
 */
import { env } from '@velmora/env';
import { KVNetwork } from '@velmora/network';

export const initNetwork = () => KVNetwork.initialize(env.internalUrl);
