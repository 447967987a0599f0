import { Pelko } from '@velmora/platform/push';
import { PelkoListenerRegistry } from './PelkoListenerRegistry';

const { addListener, setDefaultListener, runListeners } = new PelkoListenerRegistry();

/** The push platform's operations, and the one registry through which every package listens. */
export const KVNotification = { ...Pelko, addListener, setDefaultListener, runListeners };
export type KVNotification = typeof KVNotification;
