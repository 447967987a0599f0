import { type Moment, moment } from '@velmora/dates';
import { emptyPunch } from '../../shared/defaultPunches';
import { type PunchRecord, PunchType } from '../../shared/punchCodes';
import { findPunchTime, punchAddEditPickerHandler } from './punchEdits';

const day = moment('2027-03-02');
const picked = (time: string) => moment(`2027-05-31 ${time}`);
const shift = (...times: string[]): PunchRecord[] =>
  (['01', '05', '06', '02'] as const).map((type, index) => ({
    ...emptyPunch(type),
    punchTime: times[index] ? moment(`2027-03-02 ${times[index]}`) : null,
  }));
const told = (punches: PunchRecord[]) =>
  punches.map(({ punchType, punchTime }) => `${punchType} ${punchTime?.format('D HH:mm') ?? '-'}`);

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
  const [edited] = edit(edit(original, '08:50'), '08:45');
  expect([edited?.prevPunchTime?.format('HH:mm'), edited?.punchTime?.format('HH:mm')]).toEqual([
    '09:00',
    '08:45',
  ]);
  expect(told(original)[0]).toBe('01 2 09:00');
});

describe('a picked time', () => {
  const at = (time: string) => moment.tz(`2027-11-${time}`, 'America/Chicago');

  /** An asterisk marks a punch by which the system ends a day, or carries a shift into the next. */
  const punchAt = (type: '01' | '02' | '05' | '06', time: string): PunchRecord => ({
    ...emptyPunch(type),
    punchTime: time ? at(time.replace('*', '')) : null,
    isPhantomPunch: time.endsWith('*'),
  });

  test.each([
    ['for a clock in before midnight', '05 23:52', '06 06:00', 0, '00:00', '06 00:00'],
    ['for a clock in after midnight', '06 00:10', '06 06:00', 0, '23:55', '05 23:55'],
    ['for a clock in, with "pm" for "am"', '05 08:00', '', 0, '20:15', '05 20:15'],
    ['for the end of a night of twelve hours', '05 18:00', '', 1, '06:10', '06 06:10'],
    ['for the end of a day, with "am" for "pm"', '05 09:00', '05 14:00', 1, '04:30', '05 04:30'],
    ['for the end of a day that the system ended', '05 09:00', '05 23:59*', 1, '11:00', '05 11:00'],
    ['for the end of a night that the system cut', '05 22:00', '05 23:59*', 1, '06:00', '06 06:00'],
    ['for the end of a shift carried over midnight', '06 00:00*', '06 07:00', 1, '22:50', '05 22:50'],
    ['for the missing clock in of a night', '', '06 06:00', 0, '22:00', '05 22:00'],
    ['for the missing clock in of a day', '', '06 17:00', 0, '09:00', '06 09:00'],
  ])('%s belongs to the nearest day that fits', (_, clockIn, clockOut, index, picked, expected) => {
    const punches = [punchAt('01', clockIn), punchAt('02', clockOut)];
    const day = at((clockIn || clockOut).slice(0, 2));
    expect(findPunchTime(punches, index, false, at(`01 ${picked}`), day).format('DD HH:mm')).toBe(expected);
  });

  test("for a night's meal stays in that night, also when its end is moved first", () => {
    const punches = [punchAt('01', '05 22:00'), punchAt('05', '06 00:30'), punchAt('06', '06 01:00')];
    const time = findPunchTime(punches, 2, false, at('01 00:20'), at('05'));
    expect(time.format('DD HH:mm')).toBe('06 00:20');
  });

  test('in an hour that comes twice is the one after the punch before it', () => {
    const first = at('07 01:40');
    const second = first.clone().add(1, 'hour');
    const minutesWorked = (punchTime: Moment) => {
      const punches = [{ ...emptyPunch('01'), punchTime }, emptyPunch('02')];
      return findPunchTime(punches, 1, false, at('01 01:50'), at('07')).diff(punchTime, 'minutes');
    };
    expect([first, second].map(minutesWorked)).toEqual([10, 10]);
  });
});
