// The entry point for a host that fills the slice or calls the scheduling services itself.

export * as byPath from './library/byPath';
export { getConfig } from './library/config';
export { isScheduledAt } from './library/isScheduledAt';
export * from './library/operations';
export { getAssociate5WeekSchedule, getDailyRoster } from './library/rosterQueries';
export type {
  Availability,
  AvailabilityObject,
  AvailabilityTypeObject,
  LastModification,
  LastModificationObject,
} from './library/wireFormats';
export * from './state/actions';
export { ScheduleActionType } from './state/actionTypes';
export { ConfigKey } from './state/flags';
export { ScheduleStatus } from './state/types';
