import { getStore, getUser } from '@velmora/global-store';
import { clearScheduleCache } from '../library/dayCache';

/** For news of a change: the schedule that is opened next must not be the cached one. */
export function forgetCachedDays() {
  const qin = getUser(getStore().getState())?.qin;
  // A failure has been logged, and the days go stale by themselves.
  if (qin) clearScheduleCache(qin).catch(() => {});
}
