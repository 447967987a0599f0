/*
 * Checks that punches made outside the app are picked up when the associate comes back to it, even
 * after an earlier return met a failing service. Each test shows the screen, leaves twice and adds
 * the outside punch to the server's list on the way.
 */
import { screen } from '@testing-library/react-native';
import { fakeServer } from '@velmora/platform/testing';
import { TimeClockScreen } from '../screens/TimeClockScreen';
import { clockingForEachTest, havePunched, press, settle, show, TODAYS_PUNCHES } from '../testing/clocking';
import { leaveAppFor, MINUTE } from '../testing/timeClock';

clockingForEachTest();

test('a meal end made there is known on return, although the return before could not read the day', async () => {
  havePunched([1, '08:00'], [5, '12:00']);
  await show(TimeClockScreen);
  havePunched([1, '08:00'], [5, '12:00'], [6, '12:40']);
  fakeServer.fail(TODAYS_PUNCHES, 'unreachable');
  await leaveAppFor(60 * MINUTE);
  await settle();
  havePunched([1, '08:00'], [5, '12:00'], [6, '12:40']);
  await leaveAppFor(MINUTE);
  await settle();

  // Had the app still taken the 12:00 meal start for the last punch, this press would bring up the
  // missing meal end.
  await press('Clock out');
  expect(screen.queryByText('You are missing your meal end time')).toBeNull();
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeOnTheScreen();
});

test('a clock in made there is known on return also while the status service stays down', async () => {
  havePunched([1, '08:00'], [2, '11:00']);
  await show(TimeClockScreen);
  fakeServer.fail('/graphql');
  await leaveAppFor(10 * MINUTE);
  await settle();
  havePunched([1, '08:00'], [2, '11:00'], [1, '13:12']);
  fakeServer.fail('/graphql');
  await leaveAppFor(60 * MINUTE);
  await settle();

  // Clock out is on offer only if the 13:12 punch has replaced the 11:00 one.
  expect(screen.getByRole('button', { name: 'Clock out' })).toBeEnabled();
});
