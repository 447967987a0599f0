import { getStore, getUser } from '@velmora/global-store';
import { expireCachedDays } from '../library/dayCache';

/** For news of a change: the schedule that is opened next must not be the cached one. */
export const expireOwnDays = () => void expireCachedDays(getUser(getStore().getState())?.qin);
