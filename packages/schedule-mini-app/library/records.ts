import type { ScheduleDay as KitScheduleDay } from '@velmora/wfm-ui';
import type { ScheduleEntry } from './wireFormats';

export type { JobSegment, ScheduleShift, ScheduleTimeOff, ShiftSegment } from '@velmora/wfm-ui';

/** The associate on whose behalf a service is called. */
export interface ScheduleAssociate {
  readonly qin?: string;
  readonly site?: string;
  readonly countryCode?: string;
  readonly langCode?: string;
  /** The user may choose another associate. */
  readonly allowed?: boolean;
  /** Requests go to the mock services. */
  readonly mock?: boolean;
}

export interface ScheduleDay extends KitScheduleDay<ScheduleEntry> {
  /** When the day was fetched. */
  readonly lastUpdateTs?: string;
  /** Nobody asked for open shifts then, so there may be some. */
  readonly withoutOpenShifts?: boolean;
  /** It may have changed since: only good as a backup. */
  readonly outdated?: boolean;
}

/** By "YYYY-MM-DD". */
export type ScheduleItems = Readonly<Record<string, ScheduleDay | undefined>>;

/** The schedule of a span of days, as it is kept on the device. */
export interface StoredSchedule {
  readonly days: readonly string[];
  readonly items: ScheduleItems;
  readonly lastUpdateTime: string;
}

/** Both days belong to it. */
export interface DateSpan {
  readonly start: string;
  readonly end: string;
}
