/*
 * Renders single components against the real store and checks what a user would read or press. The
 * toast tests lean on simulated time: they announce a message through the store, move the clock
 * with pass, and look at whether the text is still there. Their waits are chosen around the
 * toast's two limits, 5000 ms until it goes and 2000 ms until it counts as read, so a change to
 * either limit can break them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { moment } from '@velmora/dates';
import { getStore } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { generateDefaultShift } from '../shared/defaultPunches';
import { ClockAppActions } from '../state/clockApp';
import { clockingForEachTest, hourly, press, show } from '../testing/clocking';
import { at, pass } from '../testing/timeClock';
import { BottomActionSheet } from './BottomActionSheet';
import { Note } from './Note';
import { PunchRow } from './PunchRow';
import { Toast } from './Toast';

clockingForEachTest();

const unmade = generateDefaultShift().clockOut;
/**
 * Differs from the unmade punch in its time alone, so a difference between the rows below comes
 * from that time or from the options.
 */
const made = { ...unmade, punchTime: moment(at('09:05')) };

// The expected texts have no spaces between the pieces because the contents of the row's separate
// text elements are joined directly. The last case shows that a phantom punch names the system in
// place of the source it was given.
test.each([
  [unmade, {}, 'Clock out'],
  [unmade, { showNoPunchActivity: true, isEditable: true }, 'Clock outNo punch activityAdd time'],
  [made, {}, 'Clock out9:05amMe@Korvani'],
  [{ ...made, isPhantomPunch: true }, {}, 'Clock out9:05amSystem generated'],
])('punch row %# tells what is known of the punch', async (punch, options, text) => {
  await show(() => (
    <PunchRow testID="row" punch={punch} source="Me@Korvani" timeZone="America/Chicago" {...options} />
  ));
  expect(screen.getByTestId('row')).toHaveTextContent(text);
});

test('a note that is closed fades before it goes', async () => {
  await show(() => <Note note="Ask your manager." />);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.getByText('Ask your manager.')).toBeOnTheScreen();

  await pass(1000);
  expect(screen.queryByText('Ask your manager.')).toBeNull();
});

// The error holds a text key, a value and another text key, joined by hyphens. The pieces become
// "You have another", "12" and "minutes".
test("a sheet translates each piece of its error, and its back arrow doesn't close it", async () => {
  const [onBack, closeActionSheet] = [jest.fn(), jest.fn()];
  const errorText = 'modalMessages.mealConstraint.bodyText1-12-dateAndTimes.minutesBig';
  await show(() => (
    <BottomActionSheet show isBack header="Edit" {...{ errorText, onBack, closeActionSheet }} />
  ));
  expect(screen.getByText('You have another 12 minutes')).toBeOnTheScreen();

  await press('Back');
  expect([onBack.mock.calls.length, closeActionSheet.mock.calls.length]).toEqual([1, 0]);
});

/**
 * The message is a list because the toast translates it piece by piece. The act call lets the
 * components render the change before the test goes on.
 */
const tell = (text: string) => act(() => getStore().dispatch(ClockAppActions.setToastMessage([text])));

// During the 60 seconds away the toast is not focused, so no timer runs. Back on the screen it is
// seen for 3000 ms, which is more than 2000, so leaving again clears it before its 5000 ms are
// over.
test('what is announced while another screen is open waits for those who come back, and then not for ever', async () => {
  const Shelf = () => null;
  await show(Toast, hourly, { name: 'timeClockTabs', routes: { itemInfo: Shelf } });
  act(() => navigate('itemInfo'));
  tell('Clock out at 3:50pm');
  await pass(60_000);
  act(() => navigate('timeClockTabs'));
  expect(screen.getByText('Clock out at 3:50pm')).toBeOnTheScreen();

  await pass(3000);
  act(() => navigate('itemInfo'));
  act(() => navigate('timeClockTabs'));
  expect(screen.queryByText('Clock out at 3:50pm')).toBeNull();
});

// The second message arrives 4 s into the first and starts a timer of its own. It is still there 4
// s later and gone after 6 s. Had the first timer gone on, it would have vanished after 1 s.
test('a punch is announced for its full time, however soon it follows another message', async () => {
  await show(Toast);
  tell('Confirmed');
  await pass(4000);
  tell('Clock out at 3:50pm');

  await pass(4000);
  expect(screen.getByText('Clock out at 3:50pm')).toBeOnTheScreen();
  await pass(2000);
  expect(screen.queryByText('Clock out at 3:50pm')).toBeNull();
});
