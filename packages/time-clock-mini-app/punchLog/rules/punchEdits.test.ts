/*
 * Pins down how a picked time changes the punches of one shift: when a meal punch gets its own
 * row, when a time is replaced in place, and what an edit remembers. Small helpers build the shift
 * and turn results into strings.
 */
import { moment } from '@velmora/dates';
import { emptyPunch } from '../../shared/defaultPunches';
import { type PunchRecord, PunchType } from '../../shared/punchCodes';
import { punchAddEditPickerHandler } from './punchEdits';

const day = moment('2027-03-02');
/**
 * The date differs from the shift's, so the 2 in each result shows that only the clock time was
 * used.
 */
const picked = (time: string) => moment(`2027-05-31 ${time}`);
const shift = (...times: string[]): PunchRecord[] =>
  (['01', '05', '06', '02'] as const).map((type, index) => ({
    ...emptyPunch(type),
    punchTime: times[index] ? moment(`2027-03-02 ${times[index]}`) : null,
  }));
const told = (punches: PunchRecord[]) =>
  punches.map(({ punchType, punchTime }) => `${punchType} ${punchTime?.format('D HH:mm') ?? '-'}`);

/**
 * Index 1 matters only while the third punch has no time; otherwise a row is inserted before the
 * last punch.
 */
const addMealStart = (punches: PunchRecord[]) =>
  punchAddEditPickerHandler(punches, 1, PunchType.MealStart, 'add', picked('15:00'), day);

test('a second meal goes before the clock out, and must end before a third can start', () => {
  const punches = addMealStart(shift('09:00', '12:00', '12:30'));
  expect(told(punches)).toEqual(['01 2 09:00', '05 2 12:00', '06 2 12:30', '05 2 15:00', '02 -']);
  expect(() => addMealStart(punches)).toThrow('modalMessages.missingMealEnd.headerText');
});

test('while the first meal has no end, its start is changed in place', () => {
  expect(told(addMealStart(shift('09:00', '12:00')))).toEqual(['01 2 09:00', '05 2 15:00', '06 -', '02 -']);
});

test('a punch that is edited twice remembers the time it had at first', () => {
  const edit = (punches: PunchRecord[], time: string) =>
    punchAddEditPickerHandler(punches, 0, null, 'edit', picked(time), day);
  const original = shift('09:00');
  // The first edit sets isLocalPunch, so the second keeps 09:00 as prevPunchTime instead of
  // storing 08:50.
  const [edited] = edit(edit(original, '08:50'), '08:45');
  expect([edited?.prevPunchTime?.format('HH:mm'), edited?.punchTime?.format('HH:mm')]).toEqual([
    '09:00',
    '08:45',
  ]);
  // The input list must not be mutated.
  expect(told(original)[0]).toBe('01 2 09:00');
});
