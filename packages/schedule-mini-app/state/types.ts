import type { Moment } from '@velmora/dates';
import type { RequestCardRecord } from '@velmora/wfm-ui';
import type { ScheduleItems } from '../library/records';
import type { AvailabilityObject } from '../library/wireFormats';

export const ScheduleStatus = {
  LOADING: 'loading',
  FINISH_LOADING: 'finish_loading',
  NOT_LOADED: 'not_loaded',
} as const;
export type ScheduleStatus = (typeof ScheduleStatus)[keyof typeof ScheduleStatus];

export interface ScheduleSnapshot {
  readonly type?: string;
  readonly days?: readonly Moment[];
  /** Missing while the days are being fetched. */
  readonly items?: ScheduleItems | null;
  readonly lastUpdateTime?: string | Date | Moment;
}

export interface ScheduleLoadError {
  readonly message: string;
  readonly type: string;
  readonly retry?: boolean;
  /** An older copy is shown in place of the schedule that failed to load. */
  readonly cacheUsed?: boolean;
}

/** How a schedule differs from the one before, as `checkForChanges` tells it. */
export type ScheduleDiffs = readonly { readonly day: string; readonly description: string }[];

export interface RequestRecord extends RequestCardRecord {
  /** Where the card leads. */
  readonly requestNavParameters?: { readonly screen: string; readonly data: object };
}

/** Empty while it loads. Once loaded it has `future`, even when nothing is valid today. */
export interface AvailabilityState {
  readonly current?: AvailabilityObject;
  readonly future?: readonly AvailabilityObject[];
  readonly error?: string;
}
