import type { ServiceShift } from './wireFormats';

/** What the punch service says of a day, beside its date and shifts. */
export interface DayFacts {
  readonly hasPunches?: boolean;
  readonly isEditable?: boolean;
  readonly isAddable?: boolean;
  /** Text keys that say why not. */
  readonly editDisabledText?: string;
  readonly addDisabledText?: string;
  /** Someone else has adjusted the day, and the associate has not answered yet. */
  readonly isEdited?: boolean;
  /** Null for a day that cannot be attested. */
  readonly isAttested?: boolean | null;
  readonly numHoursWorked?: number;
}

export interface ServiceDay extends DayFacts {
  readonly date: string;
  readonly shifts?: readonly ServiceShift[];
}

export interface SummaryAnswer {
  readonly summary: readonly ServiceDay[];
  readonly lastShiftAttestableDays?: readonly ServiceDay[];
}

/** Who changed a day, when and why. */
export interface Adjustment {
  /** The `toffrsn_name` of an edit reason. */
  readonly reason?: string | null;
  readonly adjustedBy?: string | null;
  readonly adjustTime?: string | null;
}

export interface PunchHistoryEntry extends Adjustment {
  readonly punchStatus?: string | null;
  readonly shifts?: readonly ServiceShift[];
}

export interface DetailsAnswer extends PunchHistoryEntry {
  readonly punchLogItemStartEndTime?: string | null;
}

export interface PunchEditAnswer {
  readonly shifts?: readonly ServiceShift[];
  readonly numHoursWorked?: number;
}

export interface PunchEditReason {
  readonly toffrsn_id: number | null;
  /** What is sent. */
  readonly toffrsn_name: string;
  /** What is shown. */
  readonly toffrsn_desc: string;
  readonly tofftyp_id: number | null;
  readonly spanish_localization?: string;
}

export interface PunchEditReasons {
  readonly editReasons: readonly PunchEditReason[];
  readonly rejectReasons: readonly PunchEditReason[];
  /** Those that a manager can give. */
  readonly nonSelfEditReasons?: readonly PunchEditReason[];
}
