// What the scheduling services send. Times are ISO 8601 with the store's offset, dates "YYYY-MM-DD".

export type Id = string | number;

export interface ShiftEvent {
  /** "JOB" or "MEAL", in any letter case. A meal lies inside a job. */
  readonly type?: string;
  readonly startTime: string;
  readonly endTime: string;
  readonly jobCode?: Id;
  readonly jobDescription?: string;
}

export interface ScheduleEntry {
  readonly scheduleId: Id;
  readonly shiftStartTime: string;
  readonly shiftEndTime: string;
  readonly events?: readonly ShiftEvent[] | null;
}

export interface OpenShifts {
  readonly availableSchedules?: readonly ScheduleEntry[];
}

export interface ScheduleWeek {
  readonly scheduleWeekStartDate?: string;
  readonly schedules?: readonly ScheduleEntry[];
}

/** An assigned schedule has one associate; possible swaps have one for each shift on offer. */
export interface AssociatesSchedules {
  readonly associates?: readonly {
    readonly employeeName?: string;
    readonly weeks?: readonly ScheduleWeek[];
  }[];
}

export interface SwapShiftPayload {
  readonly shiftId?: Id;
  /** In place of `shiftId`, on the lost shift of the requester's own list. */
  readonly scheduleId?: Id;
  readonly shiftStart: string;
  readonly shiftEnd: string;
  readonly events?: readonly ShiftEvent[] | null;
}

/** The "swapper" asks and the "swappee" answers. Lost and gained are as the record's reader sees them. */
export interface ShiftSwapRecord {
  readonly swapRequestId?: Id;
  readonly swapId?: Id;
  /** "r" while the swap waits for the swappee. */
  readonly requestStatus?: string;
  readonly lostShift: SwapShiftPayload;
  readonly gainedShift: SwapShiftPayload;
  /** "FAMILY, GIVEN" */
  readonly swappeeName?: string;
  readonly swapperName?: string;
  readonly lastUpdatedTimestamp?: string;
}

export interface ShiftSwaps {
  readonly shiftSwap?: readonly ShiftSwapRecord[];
}

/** A window of time in which an associate can work. */
export interface AvailabilityTypeObject {
  /** From 1, in a pattern of one week or more. */
  readonly weekNumber: number;
  /** In English. */
  readonly dayOfWeek: string;
  /** Durations from midnight, such as "09:00:00". */
  readonly startTimeOffset: string;
  readonly endTimeOffset: string;
}

export interface AvailabilityObject {
  readonly effectiveFrom: string;
  readonly endsAfter?: string | null;
  readonly generalAvailability?: readonly AvailabilityTypeObject[];
}

export type Availability = readonly AvailabilityObject[];

export interface LastModificationObject {
  /** "FAMILY,GIVEN" */
  readonly modifiedBy?: string;
  readonly modifiedOn?: string;
}

export type LastModification = readonly LastModificationObject[];

export interface FeatureUser {
  readonly userId: string;
  readonly domain: string;
  readonly divisionNbr: string;
  readonly storeNbr: string;
  readonly countryCode: string;
}

export interface StoreShift {
  readonly scheduleId: Id;
  readonly startTime: string;
  readonly endTime: string;
  readonly events?: readonly ShiftEvent[] | null;
}

export interface RosterEntry {
  readonly userId: string;
  readonly facilityNumber: Id;
  readonly preferredFullName?: string;
  readonly preferredFirstName?: string;
  readonly preferredLastName?: string;
  readonly displayName?: string;
  readonly jobCategoryCodeDesc?: string | null;
  readonly absentData?: { readonly absenceTypeCode?: number } | null;
  readonly punch?: { readonly clockStatus?: string } | null;
  readonly storeSchedule?: readonly StoreShift[] | null;
}

export type FiveWeeks = Readonly<Record<`week${number}`, readonly StoreShift[] | null | undefined>>;
