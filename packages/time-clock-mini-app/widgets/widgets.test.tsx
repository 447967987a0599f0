/*
 * Tests the home card and the time clock shortcut, and how both card and screen recover from a
 * failed eligibility check, against a fake server and a fake device. Answers, permissions and
 * shifts are set before show, so that the first render already meets them. Where a test changes
 * the device afterwards, it does so inside act and then waits with settle before it looks at the
 * result. The assertions go by visible text and by button role.
 */
import { act, screen } from '@testing-library/react-native';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { Platform } from 'react-native';
import { TimeClockScreen } from '../screens/TimeClockScreen';
import {
  clockingForEachTest,
  haveLinkedRecord,
  hourly,
  press,
  scheduleShift,
  settle,
  show,
  tap,
} from '../testing/clocking';
import { answerLater, pass, run, storePunch } from '../testing/timeClock';
import { reloadToday } from '../todaysPunches/reloadToday';
import '../index';
import { TimeClockIconWidget } from './TimeClockIconWidget';
import { TimeClockWidget } from './TimeClockWidget';

clockingForEachTest();

const LOCATION_DECLINED =
  'To activate your time clock in this app you must enable your location on this device';

const clockedIn = () => fakeServer.answer('/graphql', storePunch('1', 1, '08:00'));

// The last three rows pair a status with a punch that does not match it. The status decides the
// title, but "Clock in" needs both to say out: status 2 after punch 1 reads "Clocked out" and
// still offers only the time clock.
test.each([
  ['2', 2, 'Clocked out', 'Clock in'],
  ['1', 1, 'Clocked in', 'View time clock'],
  ['2', 5, 'On meal', 'View time clock'],
  ['1', 2, 'Clocked in', 'View time clock'],
  ['2', 1, 'Clocked out', 'View time clock'],
  ['9', 2, 'Unavailable', 'View time clock'],
])(
  'with status %s after punch %s the card reads "%s" and offers only "%s"',
  async (status, lastPunch, title, offer) => {
    fakeServer.answer('/graphql', storePunch(status, lastPunch, '08:00'));
    await show(TimeClockWidget);
    expect(screen.getByText(title)).toBeOnTheScreen();
    // getByRole throws when it finds several buttons, so this line also proves that there is no
    // second offer.
    expect(screen.getByRole('button')).toHaveTextContent(offer);
  },
);

test('the card calls the status unknown only once the first read of it has failed', async () => {
  // The answer is held back so that the card can be examined while its first read is still
  // pending.
  const answer = answerLater('/graphql');
  await show(TimeClockWidget);
  expect(screen.getByRole('button', { name: 'View time clock' })).toBeOnTheScreen();
  expect(screen.queryByText('Unable to determine clocking status.')).toBeNull();

  await answer(fakeServer.reply(503));
  expect(screen.getByText('Unable to determine clocking status.')).toBeOnTheScreen();
});

test('someone who does not clock has no card', async () => {
  await show(TimeClockWidget, { ...hourly, employeeType: 'S' });
  expect(screen.queryByText('Current status')).toBeNull();
});

describe('when the linked record that makes someone eligible did not load', () => {
  // With this code the linked record is the only ground left for eligibility. If one of its reads
  // fails, the answer is open, not "no".
  const byRecordAlone = { ...hourly, geographicCategoryCode: 'NOT_FOUND' };
  const reconnect = () => {
    act(() => fakeDevice.connect('none'));
    act(() => fakeDevice.connect('wifi'));
  };
  // The app has to leave first, because being active is a change only after the background.
  // Separate act calls let React finish with the first state before the second arrives.
  const comeBack = () => {
    act(() => fakeDevice.moveTo('background'));
    act(() => fakeDevice.moveTo('active'));
  };

  // The first two columns fill the title, which is why the test itself ignores the second. Between
  // them the rows fail either of the two linked reads, on the card and on the screen.
  test.each([
    ['linked/qrx', 'the network is back', reconnect, TimeClockWidget],
    ['linked/emp', 'the app is back', comeBack, TimeClockWidget],
    ['linked/emp', 'they refresh', () => act(() => void run(reloadToday())), TimeClockScreen],
    ['linked/emp', 'they try again', () => tap('Try again'), TimeClockWidget],
    ['linked/qrx', 'they try again on the screen', () => tap('Try again'), TimeClockScreen],
  ])('(%s) they are not turned away, and can clock in once %s', async (path, _, recover, Shown) => {
    haveLinkedRecord();
    // The failure is set after the record, so that this one path fails while the rest of the
    // record can still be read.
    fakeServer.fail(path, 'unreachable');
    await show(Shown, byRecordAlone);
    expect(screen.getByText(/We could not check whether you can clock/)).toBeOnTheScreen();
    // The text for people who may not clock must stay away, since a failed check is no refusal.
    expect(screen.queryByText(/Only hourly/)).toBeNull();

    // The record is set up again before the recovery, so that the repeated request finds an answer
    // in place of the failure.
    haveLinkedRecord();
    recover();
    await settle();
    expect(screen.getByRole('button', { name: 'Clock in' })).toBeEnabled();
  });
});

test('a missing permission is asked for from the card', async () => {
  clockedIn();
  fakeDevice.locationPermission = 'denied';
  await show(TimeClockWidget);
  expect(screen.getByText(LOCATION_DECLINED)).toBeOnTheScreen();

  await press('Update settings');
  // Nothing but the press happens in between, so the status shows that the permission was obtained
  // from the card itself.
  expect(screen.getByText('Clocked in')).toBeOnTheScreen();
});

// Android asks again instead: see clocking/android.test.tsx.
const onIos = Platform.OS === 'ios' ? test : test.skip;

// The button reads the same as for a denied permission, but a blocked one has to open the settings
// of the app.
onIos('a blocked permission leads to the settings, and is checked again on the way back', async () => {
  clockedIn();
  fakeDevice.notificationPermission = 'blocked';
  await show(TimeClockWidget);
  await press('Update settings');
  expect(fakeDevice.openedUrls).toEqual(['app-settings:TimeClockMiniApp']);

  act(() => fakeDevice.moveTo('background'));
  // The permission changes while the app is in the background, as it would in the settings. Only
  // the return to the foreground can make the card notice it.
  fakeDevice.notificationPermission = 'granted';
  act(() => fakeDevice.moveTo('active'));
  await settle();
  expect(screen.getByText('Clocked in')).toBeOnTheScreen();
});

test('the shortcut says why it cannot open the time clock', async () => {
  const onPress = jest.fn();
  fakeDevice.locationPermission = 'denied';
  await show(() => <TimeClockIconWidget onPress={onPress} />);
  await press('Time clock');
  expect(screen.getByText(LOCATION_DECLINED)).toBeOnTheScreen();
  // The caller hears of the press even though the time clock stays closed.
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('an adult who is early is warned, and may clock in all the same', async () => {
  scheduleShift('13:20', '21:00');
  await show(TimeClockWidget);
  await press('Clock in');
  expect(screen.getByText('Check your schedule')).toBeOnTheScreen();

  await press('Clock in', 'Confirm');
  expect(screen.getByText('Clocked in')).toBeOnTheScreen();
});

test('a clock in right after the sign-in waits for the shifts, but not for the time off', async () => {
  const answerShifts = answerLater('/assigned');
  haveLinkedRecord();
  // The function that would send this answer is dropped, so the request stays open to the end of
  // the test. The confirmation has to appear without it.
  answerLater('ptoRqst');
  await show(TimeClockWidget);
  await press('Clock in');
  const shift = { shiftStartTime: '2027-03-02T13:00:00-06:00', shiftEndTime: '2027-03-02T21:00:00-06:00' };
  await answerShifts({ associates: [{ weeks: [{ schedules: [shift] }] }] });
  await pass(3000);
  expect(screen.getByText('Confirm Clock in at')).toBeOnTheScreen();
});

test("the tab's refresh ends as often as it starts, even without an associate number", async () => {
  const [onRefreshStart, onRefreshEnd] = [jest.fn(), jest.fn()];
  await show(() => <TimeClockWidget refresh {...{ onRefreshStart, onRefreshEnd }} />, {
    ...hourly,
    qin: 'NOT_FOUND',
  });
  // Sorting makes the check independent of the order in which the two reads run. Comparing whole
  // lists also catches a part that starts or ends twice.
  for (const told of [onRefreshStart, onRefreshEnd])
    expect(told.mock.calls.flat().sort()).toEqual(['clockStatus', 'qrxAuth']);
  expect(screen.getByText('Current status')).toBeOnTheScreen();
});
