/*
 * Checks the clock rules, who counts as a minor, who may clock at all, and the texts sent with a
 * punch. The clock rules run from a table: each row names a punch, its time and its situation, and
 * judge turns these into a full attempt on one fixed day and gives either 'goes' or the message.
 * The other tests call their functions directly with values on both sides of a limit.
 */
import { moment } from '@velmora/dates';
import { getIsClockingEnabled, getIsMinor } from '../../shared/eligibility';
import { PunchType } from '../../shared/punchCodes';
import type { ModalMessageRecord } from '../../state/clockApp';
import { modalMessages } from '../../state/modalMessages';
import { handleClockRules } from './clockRules';
import { getExtra, getReader, handleTimestamp } from './punchFields';

const { ClockIn, ClockOut, MealStart, MealEnd } = PunchType;
/**
 * On the July date used below this zone stands at -05:00, the offset that the expected extra field
 * contains.
 */
const timeZone = 'America/Chicago';
const at = (time: string) => moment.tz(`2027-07-06 ${time}`, timeZone);
const waiting = (name: 'clockOutLockOut' | 'mealConstraint', minutes: number) => ({
  ...modalMessages[name],
  minutes,
});

/**
 * Leaving out minor describes an adult, because judge tests for undefined; null still means a
 * minor.
 */
interface Situation {
  readonly last?: string;
  readonly now?: string;
  /** A minor's shifts of the day, or null when the schedule lacks the day. */
  readonly minor?: readonly string[] | null;
}

/**
 * The server time defaults to the punch time, so a row that says nothing of now cannot trip the
 * rule on future punches. A null minor ends as a schedule without the day, an empty list as a day
 * without shifts.
 */
function judge(punchType: PunchType, time: string, { last, now = time, minor }: Situation) {
  const assigned = minor?.map(shift => {
    const [start, end] = shift.split('-');
    return { startTime: `2027-07-06T${start}:00`, endTime: `2027-07-06T${end}:00` };
  });
  const { auth, modalMessage } = handleClockRules({
    punchType,
    punchTime: at(time),
    serverTime: at(now).valueOf(),
    lastPunchTime: last && at(last),
    timeZone,
    schedule: assigned ? { '2027-07-06': { assigned } } : {},
    isMinor: minor !== undefined,
  });
  return auth ? 'goes' : modalMessage;
}

// Seconds show that whole minutes count: 09:00:05 after 09:00:40 is the same minute, not an
// earlier punch, and 09:01:00 after 09:00:59 is a minute later. The row with '6:00-10:00' guards
// the sorting of shifts: as texts, 14:00 would come before 6:00, and a clock in at 06:00 would be
// measured against the afternoon shift and refused.
test.each<[PunchType, string, Situation, ModalMessageRecord | 'goes']>([
  [ClockOut, '10:15:59', { now: '10:15:00' }, 'goes'],
  [ClockOut, '10:16:00', { now: '10:15:59' }, modalMessages.futurePunchError],
  [MealStart, '09:00:05', { last: '09:00:40' }, modalMessages.sameMinuteError],
  [MealStart, '08:59:59', { last: '09:00:00' }, modalMessages.previousPunchError],
  [MealStart, '09:01:00', { last: '09:00:59' }, 'goes'],
  [ClockOut, '09:01', { last: '09:00' }, 'goes'],
  [ClockIn, '09:29:59', { last: '09:00:00' }, waiting('clockOutLockOut', 1)],
  [ClockIn, '09:30:00', { last: '09:00:59' }, 'goes'],
  [ClockIn, '09:00', {}, 'goes'],
  [MealEnd, '12:10', { last: '12:00' }, waiting('mealConstraint', 20)],
  [MealEnd, '12:29', { last: '12:00', now: '12:45' }, waiting('mealConstraint', 1)],
  [MealEnd, '12:30', { last: '12:00' }, 'goes'],
  [ClockIn, '07:55', { minor: ['08:00-16:00'] }, 'goes'],
  [ClockIn, '07:54:59', { minor: ['08:00-16:00'] }, modalMessages.minorFiveMinutes],
  [ClockIn, '13:00', { minor: ['08:00-16:00'] }, 'goes'],
  [ClockIn, '16:00', { minor: ['08:00-16:00'] }, modalMessages.minorFiveMinutes],
  [ClockIn, '13:56', { minor: ['14:00-18:00', '06:00-10:00'] }, 'goes'],
  [ClockIn, '12:00', { minor: ['14:00-18:00', '06:00-10:00'] }, modalMessages.minorFiveMinutes],
  [ClockIn, '06:00', { minor: ['14:00-18:00', '6:00-10:00'] }, 'goes'],
  [ClockIn, '08:00', { minor: null }, modalMessages.minorNoSchedule],
  [ClockIn, '08:00', { minor: [] }, modalMessages.minorFiveMinutes],
  [ClockIn, '08:10', { minor: ['08:00-16:00'], last: '08:05' }, waiting('clockOutLockOut', 25)],
  [ClockOut, '20:00', { minor: null }, 'goes'],
])('punch %s at %s with %j', (punchType, time, situation, outcome) => {
  expect(judge(punchType, time, situation)).toEqual(outcome);
});

test('someone is a minor for 6573 whole days', () => {
  // The two extra hours keep the age well inside a day, so the moment that passes before the check
  // cannot tip it into the next one.
  const bornAgo = (days: number) => moment().subtract(days, 'days').subtract(2, 'hours');
  expect([6573, 6574].map(days => getIsMinor(bornAgo(days)))).toEqual([true, false]);
});

const inStore = { employeeType: 'H', geographicCategoryCode: 'FL', mdseDivNumber: '59' };

// The division matches as number or text, but not with a leading zero. A fitting linked record
// makes up for a user who does not qualify, or for none.
test.each([
  [inStore, null, true],
  [{ ...inStore, mdseDivNumber: 59 }, null, true],
  [{ ...inStore, mdseDivNumber: '059' }, null, false],
  [{ ...inStore, geographicCategoryCode: 'HO' }, null, false],
  [{ ...inStore, employeeType: 'S' }, null, false],
  [{ ...inStore, employeeType: 'S' }, { payType: 'P' }, true],
  [null, { payType: 'H', businessUnit: 'S' }, true],
  [null, null, false],
])('%j with the linked record %j may clock: %s', (user, linkedUser, may) => {
  expect(getIsClockingEnabled(user, linkedUser)).toBe(may);
});

test("a punch is described on the store's clock, in the form of the store's own clocks", () => {
  const facts = {
    serverTime: at('09:05:37').valueOf(),
    storeNumber: '100',
    timeZone,
    isDst: true,
    parentName: 'Velmora',
    sFlag: 'Y',
  };
  // Accuracy and timestamp belong to a fix, but the expected text takes only the coordinates.
  const position = { coords: { latitude: 36.1, longitude: -94.2, accuracy: 5 }, timestamp: 1 };

  expect(
    getExtra({
      ...facts,
      location: { code: 'success', position },
      validationFlag: 'Y',
      isOnStoreWifi: false,
    }),
  ).toBe(
    'Dst=T&TZNAME=GMT-05:00Y&Actiontime=20270706090537&DKT=00100&S=Y&g=36.1,-94.2^&PN=Velmora^&VL=Y&W=N',
  );
  // Without a location or validation flag their fields vanish, so S, PN and W follow each other
  // directly.
  expect(getExtra({ ...facts, location: null, isOnStoreWifi: true })).toMatch(/&S=Y&PN=Velmora\^&W=Y$/);
  expect(handleTimestamp(facts.serverTime, timeZone, ClockIn)).toBe('20270706090500');
  expect(['100', '123456', ''].map(getReader)).toEqual(['HBX95.S00100.US', 'HBX95.S123456.US', '']);
});
