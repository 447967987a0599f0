import type { Moment } from '@velmora/dates';

/** A stretch of a shift. The times are ISO 8601 with the store's offset; `span` is how they are shown. */
export interface ShiftSegment {
  readonly span: string;
  readonly startTime: string;
  readonly endTime: string;
  /** In hours. */
  readonly duration: number;
}

export interface JobSegment extends ShiftSegment {
  readonly jobCode?: string | number;
  readonly jobDescription?: string;
}

export interface ScheduleShift {
  readonly itemType: 'SHIFT';
  readonly scheduleId: string | number;
  /** The store's date, "YYYY-MM-DD". */
  readonly date: string;
  /** It may begin with a code: "0470: Stocker". */
  readonly job: string | null;
  readonly startTime: string;
  readonly endTime: string;
  readonly span: string;
  readonly meals?: readonly ShiftSegment[];
  readonly transitions?: readonly JobSegment[];
  /** Paid hours, with two decimals. */
  readonly duration: string | number;
}

export interface ScheduleTimeOff {
  readonly itemType: 'TOR';
  readonly id?: string;
  readonly type: string;
  readonly duration: string;
  readonly span: string;
  /** "PENDING", "APPROVED", "REJECTED" and others. */
  readonly status?: string;
  readonly reason?: string;
  readonly submittedDate?: string;
  readonly actioned?: string;
  readonly startDate?: string;
}

/** The open shifts of a day. The kit only counts them. */
export interface AvailableShifts<OpenShift = unknown> {
  readonly itemType: 'AVAILABLE_SHIFTS';
  readonly shifts?: readonly OpenShift[];
}

export type ScheduleItem = ScheduleShift | ScheduleTimeOff | AvailableShifts;

export interface ScheduleDay<OpenShift = unknown> {
  /** The scheduled hours of the day's week, as a decimal text. */
  readonly weeklyHours?: string;
  readonly assigned?: readonly ScheduleShift[];
  readonly tors?: readonly ScheduleTimeOff[];
  readonly available?: AvailableShifts<OpenShift>;
}

export interface ScheduleError {
  readonly error?: string;
  /** "empty" is no failure: there is no schedule. */
  readonly type?: string;
  readonly retry?: boolean;
  /** The days that are shown are an older copy. */
  readonly cacheUsed?: boolean;
}

/** One row of an agenda or a schedule card. */
export interface AgendaDay {
  readonly type: 'content' | 'footer';
  readonly data: Moment;
  /** The month's name, on the first day after another month. */
  readonly nextMonth?: string | null;
  readonly highlight?: boolean;
  readonly shifts?: readonly ScheduleShift[];
  readonly tors?: readonly ScheduleTimeOff[];
  readonly available?: AvailableShifts;
}

export type TimeOffMark = 'approved' | 'rejected' | 'requested';

export interface MarkingDot {
  readonly color: string;
  readonly borderColor?: string;
  readonly selectedDotColor: string;
}

export interface DayMarking {
  readonly scheduled?: boolean;
  readonly tor?: TimeOffMark;
  readonly dots?: readonly MarkingDot[];
  readonly selected?: boolean;
  readonly disabled?: boolean;
}

/** By "YYYY-MM-DD". */
export type DayMarkings = Readonly<Record<string, DayMarking | undefined>>;

export interface TodayNotice {
  readonly text: string;
  /** Show it only above a shift. */
  readonly scheduleRequired?: boolean;
}
