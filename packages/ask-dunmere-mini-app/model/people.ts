/**
 * Names the presence states and shapes the records for shifts, call-ins and overtime. A `CallIn`
 * ties the shapes together: it lists its own shifts and groups possible replacements by job role.
 * `as const` keeps the spaced values, such as 'Clocked In', as literal types.
 */
export const PresenceTypes = {
  Absent: 'Absent',
  ClockedIn: 'Clocked In',
  ClockedOut: 'Clocked Out',
  Tardy: 'Tardy',
  AtLunch: 'At Lunch',
} as const;

/** One job of a day's shift. Times read "9:00AM". */
export interface ShiftLine {
  readonly role?: string;
  readonly jobCode?: string;
  readonly startTime?: string;
  readonly endTime?: string;
  readonly mealStartTime?: string;
  readonly mealEndTime?: string;
}

export interface ScheduledAssociate {
  readonly userId: string;
  readonly fullName: string;
  readonly jobDesc?: string;
  readonly schedStartTime?: string;
  readonly schedEndTime?: string;
  readonly clockedIn?: boolean;
}

/**
 * Only the name and the date are certain; a reader has to cope with the rest missing, including a
 * replacement role that has no `associates`.
 */
export interface CallIn {
  readonly assocName: string;
  readonly role?: string;
  readonly schedule?: string;
  readonly scheduleDate: string;
  readonly statusReason?: string;
  readonly shifts?: readonly ShiftLine[];
  /** Who could cover, job by job. */
  readonly associateInformation?: readonly {
    readonly jobReplacementRole: string;
    readonly associates?: readonly ScheduledAssociate[];
  }[];
}

export interface OvertimeList {
  readonly title: string;
  readonly korvaniWeek?: string;
  readonly timeValue?: string;
  readonly timeFrame?: string;
  readonly listHeader?: string;
  readonly associates: readonly {
    readonly name: string;
    readonly role?: string;
    /**
     * Convert before adding up: as a string, "8" + 2 gives "82".
     */
    readonly hours?: string | number;
    readonly active?: boolean;
  }[];
}
