import type { NavigatorScreenParams } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import type { MomentInput } from '@velmora/dates';
import type { JobSegment, ScheduleDay, ScheduleShift, ShiftSegment } from './library/records';
import type { AvailabilityObject, Id } from './library/wireFormats';

export const SwapResponseType = { Accept: 'y', Deny: 'n', Cancel: 'c' } as const;
export type SwapResponseType = (typeof SwapResponseType)[keyof typeof SwapResponseType];

/** A shift as the swap screens carry it. */
export interface SwapShift {
  readonly itemType?: string;
  readonly scheduleId?: Id;
  readonly date?: string;
  readonly job?: string | null;
  /** A date and time, or only "9:00am". */
  readonly startTime?: string;
  readonly endTime?: string;
  readonly span?: string;
  readonly meals?: readonly ShiftSegment[];
  readonly transitions?: readonly JobSegment[];
  /** Paid hours. */
  readonly duration?: number | string;
}

export interface ShiftSwapRequestParams {
  /** The swap is about to be asked for. */
  readonly initiate?: boolean;
  readonly swapId?: Id;
  readonly dropShift: SwapShift;
  readonly pickupShift: SwapShift;
  /** The other associate's given name. */
  readonly shiftOwnersName?: string;
  readonly lastUpdatedTimestamp?: MomentInput;
  /** The viewer is the one who was asked. */
  readonly swapee?: boolean;
  /** It has been answered, and nothing more can be done. */
  readonly historical?: boolean;
  readonly swapStatus?: SwapResponseType;
  /** The inbox message that goes once the swap is answered. */
  readonly alertId?: string;
  readonly markAsDeleted?: (alertId: string, isAnswered: boolean) => unknown;
}

interface AvailabilityParams {
  readonly current: AvailabilityObject;
  readonly future?: readonly AvailabilityObject[];
  readonly heading: string;
}

export interface ScheduleParams {
  readonly tabIndex?: number;
  readonly showRequests?: boolean;
  /** `shift` has just been picked up. */
  readonly claimed?: boolean;
  readonly shift?: ScheduleShift;
  readonly snackbarMessage?: string;
  readonly swapped?: boolean;
  readonly cancelledSwap?: boolean;
}

export interface Colleague {
  readonly userId: string;
  readonly displayName: string;
  readonly site: string;
}

export type ScheduleRoutes = {
  'scheduleNav.schedule': ScheduleParams | undefined;
  'scheduleNav.availableSwaps': { date?: MomentInput; shift?: SwapShift; loadSchedule?: boolean } | undefined;
  'scheduleNav.shiftSwapRequest': ShiftSwapRequestParams;
  'scheduleNav.availableShifts': { title: string; availableShifts: ScheduleDay['available'] };
  'scheduleNav.availability': AvailabilityParams;
  'scheduleNav.futureAvailability': AvailabilityParams;
  'scheduleNav.shiftDetailsScreen':
    | {
        title?: string;
        shift?: ScheduleShift;
        date?: MomentInput;
        loadSchedule?: boolean;
        hideActions?: boolean;
      }
    | undefined;
  'scheduleNav.roster': undefined;
  'scheduleNav.associateView': { userInfo: Colleague; title?: string };
};

export type ScreenProps<Name extends keyof ScheduleRoutes> = StackScreenProps<ScheduleRoutes, Name>;

declare module '@velmora/shared-navigation' {
  interface Routes {
    scheduleScreen: NavigatorScreenParams<ScheduleRoutes> | undefined;
  }
}
