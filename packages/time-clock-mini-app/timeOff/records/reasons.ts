/*
 * Ties each time off reason id to an image and an English name, and lists the ids by kind of time
 * off. The image table is the source of the id type, so a reason added there must also get a name
 * before the code compiles.
 */
import type { ImageName } from '../../images';

export const reasonsImages = {
  'timeoffReason:1020': 'vacation',
  'timeoffReason:1017': 'profile',
  'timeoffReason:1021': 'holiday',
  'timeoffReason:1018': 'sick',
  'timeoffReason:1019': 'house',
  'timeoffReason:1011': 'other',
  'timeoffReason:1016': 'medical',
  'timeoffReason:1006': 'school',
  'timeoffReason:1008': 'house',
  'timeoffReason:1009': 'heart',
  'timeoffReason:1007': 'legal',
} as const satisfies Record<string, ImageName>;

/** Their fixed English names. The screens show those of the texts. */
export const timeOffReasons = {
  'timeoffReason:1020': 'Vacation',
  'timeoffReason:1017': 'Personal',
  'timeoffReason:1021': 'Holiday',
  'timeoffReason:1018': 'Sick',
  'timeoffReason:1019': 'Family Care',
  'timeoffReason:1011': 'Other',
  'timeoffReason:1016': 'Medical',
  'timeoffReason:1006': 'School Activities',
  'timeoffReason:1008': 'Family Obligations',
  'timeoffReason:1009': 'Donor Activities',
  'timeoffReason:1007': 'Legal Proceeding',
} as const satisfies Record<keyof typeof reasonsImages, string>;

export type TimeOffReasonId = keyof typeof reasonsImages;

/**
 * Takes the number out of each id, so 'timeoffReason:1020' yields 1020 as a literal type.
 */
type ReasonNumber<Id> = Id extends `timeoffReason:${infer Digits extends number}` ? Digits : never;

/**
 * Accepts just the numbers of known reasons: 1010 would be a compile error. The order of the
 * arguments is kept.
 */
const reasonIds = (...numbers: ReasonNumber<TimeOffReasonId>[]): readonly TimeOffReasonId[] =>
  numbers.map(number => `timeoffReason:${number}` as const);

// What each kind of time off offers, in the order on screen.
export const ptoReasons = reasonIds(1020, 1017, 1021, 1018, 1019, 1011);
export const protectedPtoReasons = reasonIds(1018, 1019, 1011);
export const unpaidReasons = reasonIds(1016, 1006, 1008, 1009, 1007, 1011);
