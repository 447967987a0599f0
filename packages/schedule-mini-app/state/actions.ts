/*
 * Defines the actions that change the schedule state; nothing is loaded or stored here. Each
 * creator pairs a type string with a function that turns its arguments into the action's fields,
 * or with none where the type says it all. The reducer in `schedule.ts` takes its action union
 * from these exports and switches on the literal strings, so a string changed here has to change
 * there as well.
 */
import type { Moment } from '@velmora/dates';
import { defineAction } from '@velmora/global-store';
import type { DateSpan, ScheduleAssociate, ScheduleItems } from '../library/records';
import type { FeatureFlags } from './flags';
import type {
  AvailabilityState,
  RequestRecord,
  ScheduleDiffs,
  ScheduleLoadError,
  ScheduleSnapshot,
  ScheduleStatus,
} from './types';

export const setScheduleDaysAction = defineAction('schedule/setScheduleDays', (days: readonly Moment[]) => ({
  days,
}));
export const setScheduleDiffAction = defineAction(
  'schedule/setScheduleDiffs',
  (diffs: ScheduleDiffs | null) => ({ diffs }),
);
export const setScheduleReqDetailsAction = defineAction(
  'schedule/setScheduleReqDetails',
  (requestDetails: { readonly cache: DateSpan }) => ({ requestDetails }),
);
export const setScheduleStatusAction = defineAction(
  'schedule/setScheduleStatus',
  (status: ScheduleStatus) => ({ status }),
);
/**
 * `null` clears the snapshot on show but leaves the known days alone.
 */
export const setScheduleItemsAction = defineAction(
  'schedule/setScheduleItems',
  (items: ScheduleSnapshot | null) => ({ items }),
);
export const setScheduleErrorAction = defineAction(
  'schedule/setScheduleError',
  (error: ScheduleLoadError | null) => ({ error }),
);
/**
 * Raises `refresh` as well as storing the date; the flag stays up until `setScheduleDaysAction`
 * lowers it. Without an argument the selected date becomes the empty string.
 */
export const setCalendarRefreshAction = defineAction(
  'schedule/calendarRefresh',
  (selectedDate: string = '') => ({
    selectedDate,
  }),
);
/**
 * These days replace known ones of the same key, whereas those of `setScheduleItemsAction` only
 * fill gaps.
 */
export const addKnownDays = defineAction('schedule/addKnownDays', (items: ScheduleItems) => ({ items }));

export const setCurrentRequests = defineAction(
  'schedule/setCurrentRequests',
  (requests: readonly RequestRecord[]) => ({ requests }),
);
export const setCurrentRequestsError = defineAction('schedule/setCurrentRequestsError', (error: string) => ({
  error,
}));
export const setPastRequests = defineAction(
  'schedule/setPastRequests',
  (requests: readonly RequestRecord[]) => ({ requests }),
);
export const setPastRequestsError = defineAction('schedule/setPastRequestsError', (error: string) => ({
  error,
}));
/**
 * Marks both lists as not loaded, but their records stay until a result or an error replaces them.
 */
export const setRequestsLoading = defineAction('schedule/setRequestsLoading');
export const setRequestsRefreshNeeded = defineAction(
  'schedule/setRequestsRefresh',
  (refreshNeeded: boolean) => ({ refreshNeeded }),
);

export const setImpersonation = defineAction('schedule/setImpersonation', (details: ScheduleAssociate) => ({
  details,
}));
export const clearImpersonation = defineAction('schedule/clearImpersonation');

export const setAvailability = defineAction(
  'schedule/setAvailability',
  (availability: AvailabilityState) => ({ availability }),
);
export const setAvailabilityError = defineAction('schedule/setAvailabilityError', (error?: string) => ({
  error,
}));

export const setKvConfig = defineAction('schedule/setKvConfig', (config: FeatureFlags) => ({ config }));
