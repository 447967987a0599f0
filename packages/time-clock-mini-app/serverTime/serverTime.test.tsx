/*
 * Checks how the official clock runs, when it is fetched again and which zone it uses. The tests
 * drive a fake server and a fake device clock, let time pass in steps, and look at the rendered
 * clock or the store. Most of them start with showClock, which signs in, starts the timer and
 * renders the display with KorvaniTimeTimer, the part that reacts to background and foreground.
 */
import { act, render, screen } from '@testing-library/react-native';
import { getStore, StoreProvider, storeConfigActions } from '@velmora/global-store';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { getMomentObject } from '../shared/dates';
import { ClockAppActions, ClockAppSelectors } from '../state/clockApp';
import { PunchSelectors } from '../state/punch';
import { TimeSelectors } from '../state/time';
import {
  ana,
  answerLater,
  at,
  leaveAppFor,
  MINUTE,
  pass,
  read,
  run,
  signIn,
  storePunch,
  timeClockForEachTest,
} from '../testing/timeClock';
import { getCurrentDayPunches } from '../todaysPunches/loadPunches';
import { KorvaniTime } from './components/KorvaniTime';
import { KorvaniTimeTimer } from './components/KorvaniTimeTimer';
import { getClockConfig } from './workflows/clockConfig';
import { getKorvaniTimeThenStartTimer } from './workflows/serverClock';

timeClockForEachTest();

const shown = () => screen.getByTestId('korvaniTimeValue');
const fetches = () => fakeServer.requests('korvani-time').length;

/** The device says 13:00, whatever the server says. */
async function showClock(serverTime: string) {
  // The gap between server and device, here negative: 09:00:30 against 13:00 is 3 hours, 59
  // minutes and 30 seconds behind. The answer adds it to the device's time at each request, so
  // later fetches agree with a clock that has run on.
  const ahead = at(serverTime) - Date.now();
  fakeServer.answer('korvani-time', () => ({ utcDate: Date.now() + ahead }));
  await signIn();
  await run(getKorvaniTimeThenStartTimer());
  render(
    <StoreProvider store={getStore()}>
      <KorvaniTimeTimer />
      <KorvaniTime />
    </StoreProvider>,
  );
}

test("the clock shows the server's time, wakes the screens once a minute and is set again every five", async () => {
  await showClock('09:00:30');
  expect(screen.getByText('Korvani time CST')).toBeVisible();
  await pass(1000);

  // Subscribed after the start, so that the updates of signing in and of the first fetch are not
  // counted.
  const wake = jest.fn();
  const stop = getStore().subscribe(wake);
  // From 9:00:31 to 9:04:31 the minute changes four times, which allows four notifications, and
  // the five minutes to the next fetch are not over.
  await pass(4 * MINUTE);
  stop();
  expect(shown()).toHaveTextContent('9:04am');
  expect([wake.mock.calls.length, fetches()]).toEqual([4, 1]);

  await pass(MINUTE);
  expect(fetches()).toBe(2);
});

test('when a refresh fails the clock runs on, and is set as soon as the service is back', async () => {
  await showClock('09:00:00');
  fakeServer.fail('korvani-time');

  // Goes past the refresh due after five minutes, which fails, so 9:07 can only come from the
  // clock running on.
  await pass(7 * MINUTE);
  expect(shown()).toHaveTextContent('9:07am');

  // Two minutes ahead of the last reading on purpose: after one more minute the old clock would
  // show 9:08, so 9:09 proves that the new answer was used.
  fakeServer.answer('korvani-time', { utcDate: at('09:09:00') });
  await pass(MINUTE);
  expect(shown()).toHaveTextContent('9:09am');
});

test('at midnight the punches are marked for reading again', async () => {
  await showClock('23:58:00');

  await pass(MINUTE);
  // At 23:59 the mark must not be there yet; otherwise the next check could pass because of
  // something done at the start.
  expect(read(PunchSelectors.getLastUpdateSource)).not.toBe('midnight');
  await pass(MINUTE);
  expect(read(PunchSelectors.getLastUpdateSource)).toBe('midnight');
});

test('so they are when the device was away at midnight', async () => {
  fakeServer.answer('/graphql', storePunch('2', 2, '12:00'));
  fakeServer.answer('timeClock/authenticate', { lastPunchType: 2, currentPunches: [] });
  await showClock('23:00:00');
  await act(() => run(getCurrentDayPunches()));
  await pass(2 * MINUTE);
  // Makes sure that the punches were read before midnight, so the later value must be a new mark.
  expect(read(PunchSelectors.getLastUpdateSource)).toBe('zq');

  // From about 23:02 this lasts until after six in the morning, so midnight falls within the
  // absence.
  await leaveAppFor(7 * 60 * MINUTE);
  await pass(1000);

  expect(read(PunchSelectors.getLastUpdateSource)).toBe('midnight');
});

// The columns are the case, the device's new time, the server's answer and the time expected on
// the screen. The device starts at 13:00, so the second case is a leap of only three minutes.
test.each([
  ['is set back', '11:00', '09:00', '9:00am'],
  ['is set ahead', '13:03', '09:00', '9:00am'],
  ['leaps because it slept', '15:00', '11:00', '11:00am'],
])("when the device's clock %s, the time is asked for again", async (_, device, server, expected) => {
  await showClock('09:00:00');
  // An open punch dialog, to show that a leap of the clock closes it too.
  getStore().dispatch(ClockAppActions.punchDialogCreate('01', getMomentObject(), 'screen'));
  // The answer is held back so that the state between the leap and the new time can be seen.
  const answer = answerLater('korvani-time');

  jest.setSystemTime(at(device));
  // One second is enough for the running clock to notice, long before the next regular fetch.
  await pass(1000);
  expect(shown()).toHaveTextContent('N/A');
  expect(read(ClockAppSelectors.getShowDialog)).toBe(false);

  await answer({ utcDate: at(server) });
  await pass(5000);
  expect(shown()).toHaveTextContent(expected);
});

test('an answer that waited for a sleeping device does not set the clock', async () => {
  await signIn();
  const answer = answerLater('korvani-time');
  // Not awaited, since it cannot finish before the answer that is given further down.
  void run(getKorvaniTimeThenStartTimer());
  await pass();

  jest.setSystemTime(at('15:00'));
  // Meant for the repeated request. The first one still gets 13:00, two hours late, so a stored
  // 15:00 shows that the late answer was dropped.
  fakeServer.answer('korvani-time', { utcDate: at('15:00') });
  await answer({ utcDate: at('13:00') });

  expect(read(TimeSelectors.getKorvaniTime)).toBe(at('15:00'));
});

test('neither the time nor an open punch survives the background', async () => {
  await showClock('09:00:00');
  getStore().dispatch(ClockAppActions.punchDialogCreate('01', getMomentObject(), 'screen'));
  // An answer without a date, so the return to the foreground cannot bring the time back and hide
  // that it was dropped.
  fakeServer.answer('korvani-time', {});

  act(() => fakeDevice.moveTo('background'));
  act(() => fakeDevice.moveTo('active'));
  await pass(2 * MINUTE);

  expect(shown()).toHaveTextContent('N/A');
  expect(read(TimeSelectors.getKorvaniTimeReqError)).toBe('Did not get response from Korvani Time API');
  expect(read(ClockAppSelectors.getShowDialog)).toBe(false);
});

// The columns are the user's store, the store asked for, the zone in the held configuration and
// the expected zone. The service answers Denver in each case, so Chicago can only come from the
// configuration.
test.each([
  ['the own store', '100', undefined, 'America/Chicago', 'America/Chicago'],
  ['a listed store', '733', undefined, 'America/Chicago', 'America/Denver'],
  ['a store whose configuration has none', '100', undefined, undefined, 'America/Denver'],
  ['another store', '100', '205', 'America/Chicago', 'America/Denver'],
])('the zone of %s', async (_, siteId, asked, configured, zone) => {
  storeConfigActions.storeConfigSuccess({ timeZone: { timeZoneId: configured } });
  // Registered under the store asked for, or the user's own when none is given.
  fakeServer.answer(`getClockConfig?siteNbr=${asked ?? siteId}&countryCode=US`, {
    timeZone: 'America/Denver',
  });
  await signIn({ ...ana, siteId });

  await run(getClockConfig(asked));

  expect(read(TimeSelectors.getTimeZone)).toBe(zone);
});

// Here the held configuration names its store. For someone of store 5260 it is another store's, so
// the zone must come from the service.
test.each([
  ['100', 'America/Chicago'],
  ['5260', 'America/Los_Angeles'],
])('with the configuration of store 100 held, someone of store %s punches in %s', async (siteId, zone) => {
  storeConfigActions.storeConfigSuccess({ siteId: '100', timeZone: { timeZoneId: 'America/Chicago' } });
  fakeServer.answer('getClockConfig', { timeZone: 'America/Los_Angeles' });
  await signIn({ ...ana, siteId });

  await run(getClockConfig());

  expect(read(TimeSelectors.getTimeZone)).toBe(zone);
});
