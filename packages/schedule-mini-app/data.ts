// The entry point for packages that need shifts or flags, and none of the schedule's screens.
import './state/schedule';

export { getConfig, isReviewAccount } from './library/config';
export { isScheduledAt, type ShiftDays, type ShiftTimes } from './library/isScheduledAt';
export { parseShiftsFromService } from './library/parsing';
export type { ScheduleDay, ScheduleItems, ScheduleShift } from './library/records';
export { setCalendarRefreshAction, setRequestsRefreshNeeded, setScheduleItemsAction } from './state/actions';
export { ConfigKey, DEFAULT_CONFIG, type FeatureFlags } from './state/flags';
export { getKnownDays } from './state/selectors';
export { getFeatureFlags, useFeatureFlags } from './workflows/featureFlags';
export { loadAssignedShifts } from './workflows/loadSchedule';
export { createTelemetryClient } from './workflows/telemetry';
export { provideTimeOff, type TimeOffSource } from './workflows/timeOff';
