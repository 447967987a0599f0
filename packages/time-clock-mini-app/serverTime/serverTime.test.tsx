import { act, render, screen } from '@testing-library/react-native';
import { getStore, StoreProvider, storeConfigActions } from '@velmora/global-store';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { PunchSelectors } from '../punches/state/punch';
import { getMomentObject } from '../shared/dates';
import { ClockAppActions, ClockAppSelectors } from '../shared/state/clockApp';
import { ana, at, MINUTE, pass, read, run, signIn, timeClockForEachTest } from '../startup/testing';
import { KorvaniTime } from './components/KorvaniTime';
import { KorvaniTimeTimer } from './components/KorvaniTimeTimer';
import { TimeSelectors } from './state/time';
import { getClockConfig } from './workflows/clockConfig';
import { getKorvaniTimeThenStartTimer } from './workflows/serverClock';

timeClockForEachTest();

const shown = () => screen.getByTestId('korvaniTimeValue');
const fetches = () => fakeServer.requests('korvani-time').length;

/** The device says 13:00, whatever the server says. */
async function showClock(serverTime: string) {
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

  const wake = jest.fn();
  const stop = getStore().subscribe(wake);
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

  await pass(7 * MINUTE);
  expect(shown()).toHaveTextContent('9:07am');

  fakeServer.answer('korvani-time', { utcDate: at('09:09:00') });
  await pass(MINUTE);
  expect(shown()).toHaveTextContent('9:09am');
});

test('at midnight the punches are marked for reading again', async () => {
  await showClock('23:58:00');

  await pass(MINUTE);
  expect(read(PunchSelectors.getLastUpdateSource)).not.toBe('midnight');
  await pass(MINUTE);
  expect(read(PunchSelectors.getLastUpdateSource)).toBe('midnight');
});

test('neither the time nor an open punch survives the background', async () => {
  await showClock('09:00:00');
  getStore().dispatch(ClockAppActions.punchDialogCreate('01', getMomentObject(), 'screen'));
  fakeServer.answer('korvani-time', {});

  act(() => fakeDevice.moveTo('background'));
  act(() => fakeDevice.moveTo('active'));
  await pass(2 * MINUTE);

  expect(shown()).toHaveTextContent('N/A');
  expect(read(TimeSelectors.getKorvaniTimeReqError)).toBe('Did not get response from Korvani Time API');
  expect(read(ClockAppSelectors.getShowDialog)).toBe(false);
});

test.each([
  ['the own store', '100', undefined, 'America/Chicago', 'America/Chicago'],
  ['a listed store', '733', undefined, 'America/Chicago', 'America/Denver'],
  ['a store whose configuration has none', '100', undefined, undefined, 'America/Denver'],
  ['another store', '100', '205', 'America/Chicago', 'America/Denver'],
])('the zone of %s', async (_, siteId, asked, configured, zone) => {
  storeConfigActions.storeConfigSuccess({ timeZone: { timeZoneId: configured } });
  fakeServer.answer(`getClockConfig?siteNbr=${asked ?? siteId}&countryCode=US`, {
    timeZone: 'America/Denver',
  });
  await signIn({ ...ana, siteId });

  await run(getClockConfig(asked));

  expect(read(TimeSelectors.getTimeZone)).toBe(zone);
});
