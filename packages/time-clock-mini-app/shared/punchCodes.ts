import type { Moment } from '@velmora/dates';

export const PunchType = { ClockIn: '01', ClockOut: '02', MealStart: '05', MealEnd: '06' } as const;
export type PunchType = (typeof PunchType)[keyof typeof PunchType];

export const convertStringToPunchType = (code?: string | null) =>
  Object.values(PunchType).find(type => type === code);

/** The same four kinds, as the time-and-attendance services number them. */
export const PunchNumber = { ClockIn: 1, ClockOut: 2, MealStart: 5, MealEnd: 6 } as const;

/** Someone on a meal counts as clocked out. */
export const ClockStatus = { On: '1', Off: '2', Indeterminate: '9' } as const;
export type ClockStatus = (typeof ClockStatus)[keyof typeof ClockStatus];

/** Where a punch was made. Shown as it stands, in every language. */
export const PunchSource = {
  TCA: 'TCA',
  MeAtKorvani: 'Me@Korvani',
  YMKP: 'YMK Portal',
  PhysicalClocks: 'Physical Clocks',
  SystemGenerated: 'System Generated',
} as const;

export const PunchLogStatus = {
  approved: 'accepted',
  rejected: 'rejected',
  punches: 'punches',
  edited: 'edited',
  nopunch: 'nopunch',
} as const;

export interface PunchRecord {
  readonly punchType: PunchType;
  /** In the store's zone. Null while the punch has not been made. */
  readonly punchTime: Moment | null;
  readonly readerName: string | null;
  /** The text key of its label. */
  readonly punchTypeStr: string | null;
  readonly extraData?: string;
  /** Adjusted by someone else. */
  readonly isEdit?: boolean;
  /** In the review of such an adjustment: the associate may give another time. */
  readonly isEditable?: boolean;
  readonly isEstimatedPunch?: boolean;
  readonly isPhantomPunch?: boolean;
  /** Made or changed in the app, not read from a service. */
  readonly isLocalPunch?: boolean;
  readonly isPending?: boolean;
  /** The time it had before an edit. */
  readonly prevPunchTime?: Moment | null;
  /** That time was no punch: the system had made it at midnight. */
  readonly wasPhantomPunch?: boolean;
  readonly source?: string;
  /** The server time at which the app made it. */
  readonly korvaniTime?: Moment;
}

export const isMealPunch = ({ punchType }: PunchRecord) =>
  punchType === PunchType.MealStart || punchType === PunchType.MealEnd;

export interface MealRecord<Punch = PunchRecord> {
  readonly mealStart: Punch;
  readonly mealEnd: Punch;
}

export interface ShiftRecord<Punch = PunchRecord> {
  /** Its span, as the punch service writes it. */
  readonly startEndTime?: string | null;
  readonly clockIn: Punch;
  /** Never empty. */
  readonly meals: readonly MealRecord<Punch>[];
  readonly clockOut: Punch;
}

type ByPunchType<Value> = Readonly<Record<PunchType, Value>>;

export const punchTypes = {
  '01': 'clocking.punchType.clockIn',
  '02': 'clocking.punchType.clockOut',
  '05': 'clocking.punchType.mealStart',
  '06': 'clocking.punchType.mealEnd',
} as const satisfies ByPunchType<string>;

export const punchButtonTypes = {
  '01': 'clocking.punchType.clockInButton',
  '02': 'clocking.punchType.clockOutButton',
  '05': 'clocking.punchType.mealStartButton',
  '06': 'clocking.punchType.mealEndButton',
} as const satisfies ByPunchType<string>;

export const optionalPunchTypes = {
  ...punchTypes,
  '05': 'clocking.punchType.mealStartOptional',
  '06': 'clocking.punchType.mealEndOptional',
} as const satisfies ByPunchType<string>;

/** Where such a punch stands in a shift. */
export const punchTypeKeyMap = {
  '01': 'clockIn',
  '02': 'clockOut',
  '05': 'mealStart',
  '06': 'mealEnd',
} as const satisfies ByPunchType<string>;

/** Names in the package's `Images`. */
export const pendingPunchImageMap = {
  '01': 'clockGray2x',
  '02': 'clockGray2x',
  '05': 'startMealGray2x',
  '06': 'startMealGray2x',
} as const satisfies ByPunchType<string>;

export const lastPunchTypeExpectedPunch: ByPunchType<number> = {
  '01': PunchNumber.ClockOut,
  '02': PunchNumber.ClockIn,
  '05': PunchNumber.MealEnd,
  '06': PunchNumber.ClockOut,
};

export const punchTypeClockStatus: ByPunchType<ClockStatus> = {
  '01': ClockStatus.On,
  '02': ClockStatus.Off,
  '05': ClockStatus.Off,
  '06': ClockStatus.On,
};

export const timeCodes: ByPunchType<string> = { '01': '', '02': '', '05': 'MEAL', '06': 'WRK' };

/** The seconds that a sent punch carries in place of its own. */
export const punchSeconds: ByPunchType<string> = { '01': '00', '02': '00', '05': '00', '06': '00' };

/** How the app names itself as the origin of a punch. */
export const mobileParentName = 'Velmora';
