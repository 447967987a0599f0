/*
 * Checks the times that are sent to the server when a punch is corrected around a clock change or
 * midnight. Each test sets the system time, goes through the screens as a user would, and compares
 * the body of the request, where a wrong offset or day would show.
 */
import { fakeServer } from '@velmora/platform/testing';
import { TimeClockScreen } from '../screens/TimeClockScreen';
import { TimeClockTabs } from '../screens/TimeClockTabs';
import { clockingForEachTest, havePunched, PUNCH_SERVICE, press, show } from '../testing/clocking';
import { pickTime } from '../testing/pickTime';
import { ALL_SWITCHES, aDay, aShift, choose, chooseReason, haveDays } from '../testing/punchLog';
import { configure } from '../testing/timeClock';

clockingForEachTest();

beforeEach(() => {
  configure({ ...ALL_SWITCHES, isPunchAttestationVisible: false });
  havePunched([1, '08:00']);
});

// On 7 November 2027 the hour from 1 to 2 comes twice. 01:45 at -06:00 is 07:45 UTC, and at -05:00
// it is 06:45 UTC. In the last case 23:55 belongs to the day before, 8 November, which is 05:55
// UTC on the 9th.
test.each([
  ['in the second hour from 1 to 2', '2027-11-07T01:50-06:00', '1:50am', '01:45', '07T07:45'],
  ['in the first of them', '2027-11-07T01:50-05:00', '1:50am', '01:45', '07T06:45'],
  ['shortly after midnight', '2027-11-09T00:05-06:00', '12:05am', '23:55', '09T05:55'],
])('a punch %s that is set back by minutes is sent so', async (_, now, shown, picked, sent) => {
  jest.setSystemTime(Date.parse(now));
  await show(TimeClockScreen);
  await press('Clock out', 'Adjust time');
  await pickTime(shown, picked);
  await chooseReason('Timeclock not working');
  await press('Confirm');
  expect(fakeServer.requests(PUNCH_SERVICE)).toMatchObject([
    { body: { punchTime: `2027-11-${sent}:00.000Z` } },
  ]);
});

// The picked time must be combined with the day of the shift, 12 March, and not with today, 14
// March, when clocks jump from 2:00 to 3:00.
test('on the day that has no 2:30am, a missing 2:30am of another day can be entered', async () => {
  jest.setSystemTime(Date.parse('2027-03-14T15:00-05:00'));
  haveDays(aDay('2027-03-12', { shifts: [aShift('2027-03-12', '00:30', '', '', '06:00')] }));
  await show(TimeClockTabs);
  await choose('tab', 'Punch Log');
  await press('Options for Friday, March 12', 'Edit');
  await pickTime('Add time: Meal start', '02:30');
  await press('Continue');
  await chooseReason('Badge not available');
  await press('Confirm');
  expect(fakeServer.requests({ method: 'put', url: '/punches' })).toMatchObject([
    { body: { punches: [{ newPunchTime: '2027-03-12T02:30:00-06:00' }] } },
  ]);
});
