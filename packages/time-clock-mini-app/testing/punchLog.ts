/*
 * Builds punch log data for tests, has the fake server hand it out, and presses controls on the
 * rendered screen. A test makes days, passes them to haveDays before the screen asks for its
 * summary, and then acts through the choose helpers. Those wait for settle after a press, so a
 * test must await them before it looks at the result.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { fakeServer } from '@velmora/platform/testing';
import type { ServiceDay } from '../services/punchLogFormats';
import type { PunchType } from '../shared/punchCodes';
import { settle } from './clocking';

export const SUMMARY = 'punchLog/summary';

/**
 * One object shared by the tests that import it, so spread it to turn a switch off instead of
 * changing it in place.
 */
export const ALL_SWITCHES = {
  timeClockComponent: true,
  isTimeClockTabsVisible: true,
  isPunchLogVisible: true,
  isPunchEditVisible: true,
  isPunchHistoryVisible: true,
  isPunchAdjustmentVisible: true,
  isPunchAttestationVisible: true,
};

/** The times are those of clock in, meal start, meal end and clock out; an empty one is missing. */
export function aShift(date: string, ...times: string[]) {
  // An empty or omitted time gives a punch whose punchTime is null, not a missing punch, so the
  // shift keeps its full shape. With a time, '2027-03-02' and '09:00' give
  // '2027-03-02T09:00:00-06:00'; the offset is the same for any date.
  const punch = (punchType: PunchType, time?: string) => ({
    punchType,
    punchTime: time ? `${date}T${time}:00-06:00` : null,
    isEditable: true,
  });
  // Pass '' for a gap rather than leaving it out, since the first and fourth times go into
  // startEndTime as they are: '09:00' and '14:00' read '09:00 - 14:00'.
  return {
    startEndTime: `${times[0]} - ${times[3]}`,
    clockIn: punch('01', times[0]),
    meals: [{ mealStart: punch('05', times[1]), mealEnd: punch('06', times[2]) }],
    clockOut: punch('02', times[3]),
  };
}

/**
 * The default shift runs from 09:00 to 14:00, hence the 5 hours. Nothing is recalculated from the
 * overrides, so a test that passes other shifts must pass numHoursWorked too if it matters.
 */
export const aDay = (date: string, more: Partial<ServiceDay> = {}): ServiceDay => ({
  date,
  shifts: [aShift(date, '09:00', '', '', '14:00')],
  hasPunches: true,
  isEditable: true,
  isAddable: true,
  isAttested: false,
  numHoursWorked: 5,
  ...more,
});

/** The service answers each month with its share of these days, and offers them all for attestation. */
export function haveDays(...days: ServiceDay[]) {
  // The month in the request counts from 0: '2027-03-02' gives '03', then 3 - 1, and matches
  // 'month=2&'. The closing '&' keeps 'month=1' from also matching months 10 and 11. The year is
  // not compared.
  fakeServer.answer(SUMMARY, ({ url }) => ({
    summary: days.filter(({ date }) => url.includes(`month=${Number(date.slice(5, 7)) - 1}&`)),
    lastShiftAttestableDays: days,
  }));
}

export async function choose(role: 'radio' | 'checkbox' | 'tab' | 'switch' | 'link', name: string | RegExp) {
  // getByRole throws unless exactly one element matches, so a name that fits several controls
  // fails the test here.
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
}

export async function chooseReason(reason: string) {
  // The search is kept within the picker because 'Select' may stand elsewhere on the screen. The
  // radio buttons are looked up after the wait, once the press has had its effect.
  fireEvent.press(within(screen.getByTestId('editReasonPicker')).getByText('Select'));
  await settle();
  await choose('radio', reason);
}
