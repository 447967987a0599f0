import type { ImageName } from '../../images';

const reasons = {
  'timeoffReason:1020': { name: 'Vacation', image: 'vacation' },
  'timeoffReason:1017': { name: 'Personal', image: 'profile' },
  'timeoffReason:1021': { name: 'Holiday', image: 'holiday' },
  'timeoffReason:1018': { name: 'Sick', image: 'sick' },
  'timeoffReason:1019': { name: 'Family Care', image: 'house' },
  'timeoffReason:1011': { name: 'Other', image: 'other' },
  'timeoffReason:1016': { name: 'Medical', image: 'medical' },
  'timeoffReason:1006': { name: 'School Activities', image: 'school' },
  'timeoffReason:1008': { name: 'Family Obligations', image: 'house' },
  'timeoffReason:1009': { name: 'Donor Activities', image: 'heart' },
  'timeoffReason:1007': { name: 'Legal Proceeding', image: 'legal' },
} as const satisfies Record<string, { name: string; image: ImageName }>;

export type TimeOffReasonId = keyof typeof reasons;

type ReasonNumber<Id> = Id extends `timeoffReason:${infer Digits extends number}` ? Digits : never;

const reasonIds = (...numbers: ReasonNumber<TimeOffReasonId>[]): readonly TimeOffReasonId[] =>
  numbers.map(number => `timeoffReason:${number}` as const);

function byReason<Field extends 'name' | 'image'>(field: Field) {
  const entries = Object.entries(reasons).map(([id, reason]) => [id, reason[field]]);
  return Object.fromEntries(entries) as Readonly<
    Record<TimeOffReasonId, (typeof reasons)[TimeOffReasonId][Field]>
  >;
}

/** The names in the time-and-attendance system. Screens show the translated ones. */
export const timeOffReasons = byReason('name');
export const reasonsImages = byReason('image');

// What each kind of time off offers, in the order on screen.
export const ptoReasons = reasonIds(1020, 1017, 1021, 1018, 1019, 1011);
export const protectedPtoReasons = reasonIds(1018, 1019, 1011);
export const unpaidReasons = reasonIds(1016, 1006, 1008, 1009, 1007, 1011);
