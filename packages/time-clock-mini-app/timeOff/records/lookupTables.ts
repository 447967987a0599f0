import type { LookupNode, LookupTable } from '../../services/linkedFormats';
import { statusLanguageRows, typeLanguageRows } from './languageRows';

// The app's own copies of the service's tables, which spare four requests.

const CONTEXT = '../context_616.jsonld';

const STATUSES = {
  2000: 'NOT_WORKED',
  2001: 'PENDING',
  2002: 'APPROVED',
  2003: 'REJECTED',
  2004: 'CANCELLED',
  2005: 'CANCELLED_AFTER_APPROVED',
};

const VALIDATE_REASONS = {
  0: '',
  3000: 'No Available Hours',
  3001: 'No Coverage',
  3002: 'Documentation Needed',
  3003: 'See Manager',
};

/**
 * The last number is no key: seven of these reasons share 6. The id identifies a row.
 */
const REASONS: readonly [id: number, description: string, eto: number][] = [
  [1006, 'School Activities', 28],
  [1007, 'Legal Proceedings', 29],
  [1008, 'Family Obligations', 30],
  [1009, 'Donor Activities', 31],
  [1011, 'Other', 6],
  [1016, 'Medical/Other Appointment', 6],
  [1017, 'Personal', 6],
  [1018, 'Sick', 6],
  [1019, 'Family Care', 6],
  [1020, 'Vacation', 6],
  [1021, 'Holiday', 6],
];

/**
 * The name picks the row's entry in SETTINGS, so renaming a type here without renaming it there
 * drops its settings. The code does not identify a type: Bereavement and Jury Duty both become
 * 'tcode:10'.
 */
const TYPES: readonly [id: number, name: string, description: string, code: number][] = [
  [10002, 'AT_EXCEPTION_OVR', 'Attendance Exception Overrides', 10376],
  [10001, 'AT_EXCEPTION', 'Attendance Exceptions', 10376],
  [10046, 'TOR_ASIS_BEREAVEMENT', 'Bereavement', 10],
  [10047, 'TOR_ASIS_JURY_DUTY', 'Jury Duty', 10],
  [10042, 'TOR_ASIS_MEDICAL_FAMILY_CARE', 'Medical/Family Care', 51],
  [10048, 'TOR_ASIS_MILITARY', 'Military', 10],
  [10043, 'TOR_ASIS_PERSONAL', 'Personal', 10013],
  [10044, 'TOR_ASIS_UNPAID', 'Unpaid', 10399],
  [10045, 'TOR_ASIS_VACATION', 'Vacation', 6],
  [10003, 'AT_ASSOCIATE_RVW', 'Attendance Exception Review', 10307],
  [10064, 'TOR_PTO_BEREAVEMENT', 'Bereavement', 10],
  [10072, 'TOR_PTO_HOLIDAY', 'PTO - Holiday', 10476],
  [10065, 'TOR_PTO_JURY_DUTY', 'Jury Duty', 10],
  [10066, 'TOR_PTO_MEDICAL_FAMILY_CARE', 'PTO - Family Care', 10466],
  [10067, 'TOR_PTO_MILITARY', 'Military Time', 10],
  [10068, 'TOR_PTO_PERSONAL', 'PTO - Personal', 10468],
  [10071, 'TOR_PTO_SICK', 'PTO - Sick / Other', 10457],
  [10069, 'TOR_PTO_UNPAID', 'Unpaid Time Off', 10456],
  [10070, 'TOR_PTO_VACATION', 'PTO - Vacation', 10467],
  [10074, 'ETA_REASON_CODES', 'ETA Reason Codes', 7],
  [10174, 'TOR_CAN_VACATION', 'Vacation', 11109],
  [10194, 'TOR_CAN_PERSONAL', 'Personal Day', 11129],
  [10195, 'TOR_CAN_SICK', 'Sick', 11110],
  [10196, 'TOR_CAN_STD', 'Short Term Disablity', 10576],
  [10197, 'TOR_CAN_LIFESTYLE', 'Lifestyle Week', 11130],
  [10198, 'TOR_CAN_LOA', 'Leave Of Absence', 10],
  [10199, 'TOR_CAN_JURY_DUTY', 'Jury Duty', 10],
  [10214, 'TOR_CAN_UNPAID', 'Unpaid Time Off', 11114],
  [10215, 'TOR_CAN_BEREAVEMENT', 'Bereavement', 10],
  [10315, 'TOR_PTO_NSL', 'Other', 11049],
  [10415, 'TS_EXCEPTION', 'TS Exceptions', 11435],
  [10435, 'TS_EXCEPTION_OVR', 'TS Exception Override', 11435],
  [10476, 'TOR_PTO_SAFETY', 'Driver Safety', 11737],
  [10051, 'TOR_PTO_PPTO', 'Protected PTO', 12280],
  [10050, 'TOR_PTO_PTO', 'PTO', 12281],
  [10496, 'TOR_PR_SICK', 'Sick', 11110],
  [10516, 'TOR_PR_VACATION', 'Vacation', 11109],
];

const SETTINGS_OF_ALL = { tofftypMinDaysEmp: 0, tofftypAllowInPast: 'N' };

/**
 * The computed part adds tofftypFlag1 to tofftypFlag10, each a single space. The index starts at
 * 0, hence the + 1.
 */
const REQUESTABLE = {
  tofftypEmpType: 'All',
  tofftypFullDay: 'N',
  tofftypMaxDays: 9999,
  tofftypReasonReqd: 'N',
  tofftypCommentReqd: 'N',
  tofftypPayCurrent: 'N',
  tofftypCurTcode: 'tcode:0',
  tofftypFutTcode: 'tcode:0',
  tofftypRupTcode: 'tcode:0',
  tofftypApplyOnUnschedDays: ' ',
  tofftypAllowOnHoliday: 'Y',
  tofftypUdf2: 'US',
  ...Object.fromEntries(Array.from({ length: 10 }, (_, index) => [`tofftypFlag${index + 1}`, ' '])),
};

/**
 * The spread has to come first, so that 'Y' replaces the space that REQUESTABLE holds for
 * tofftypFlag5.
 */
const PAID = { ...REQUESTABLE, tofftypUdf1: '70', tofftypFlag5: 'Y' };

/** Only the three types that an associate can request come with all their settings. */
const SETTINGS: Readonly<Record<string, object | undefined>> = {
  TOR_PTO_PTO: { ...PAID, tofftypUdf3: 'N' },
  TOR_PTO_PPTO: { ...PAID, tofftypUdf3: 'Y' },
  TOR_PTO_UNPAID: { ...REQUESTABLE, tofftypUdf1: '90' },
};

/**
 * Without a date, spreading undefined adds nothing, so the table has no date key at all instead of
 * one that is undefined.
 */
const table = (nodes: readonly LookupNode[], date?: string, context = CONTEXT): LookupTable => ({
  '@context': context,
  ...(date && { date }),
  '@graph': nodes,
});

/**
 * Object.entries gives the numeric keys as strings in ascending order, so the first record is
 * 'timeoffStatus:2000' with 'NOT_WORKED'.
 */
const statusRecords = Object.entries(STATUSES).map(([id, timeoffStatusDesc]) => ({
  '@id': `timeoffStatus:${id}`,
  timeoffStatusDesc,
  clientId: 1,
}));

const statuses = table([...statusRecords, ...statusLanguageRows(statusRecords)]);

/**
 * For a type without an entry in SETTINGS the last spread is of undefined and adds nothing. Such a
 * row ends with the two settings that all types share.
 */
const typeRecords = TYPES.map(([id, tofftypName, tofftypDesc, code]) => ({
  '@id': `tofftyp:${id}`,
  tofftypName,
  tofftypDesc,
  tcode: `tcode:${code}`,
  ...SETTINGS_OF_ALL,
  ...SETTINGS[tofftypName],
}));

const types = table([...typeRecords, ...typeLanguageRows(typeRecords)], '2021-02-10T12:03:48.854-06:00');

const reasons = table(
  REASONS.map(([id, timeoffReasonDesc, timeoffReasonEto]) => ({
    '@id': `timeoffReason:${id}`,
    timeoffReasonDesc,
    clientId: 1,
    timeoffReasonEto,
  })),
  '2021-02-10T12:03:48.201-06:00',
);

/**
 * Has its own context path, so the default of the helper is overridden by the third argument.
 */
const validateReasons = table(
  Object.entries(VALIDATE_REASONS).map(([id, validateRsnDesc]) => ({
    '@id': `validateRsn:${id}`,
    validateRsnDesc,
    clientId: 1,
  })),
  '2021-02-10T12:03:48.226-06:00',
  'context_616.jsonld',
);

/**
 * Each call returns the same object, so a change made by one caller would be seen by the others.
 */
export const getTorStatus = () => statuses;
export const getTorTypesList = () => types;
export const getTorReasonsList = () => reasons;
export const getTorValidateReason = () => validateReasons;
