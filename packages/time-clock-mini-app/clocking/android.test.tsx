import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, screen } from '@testing-library/react-native';
import { fakeDevice } from '@velmora/platform/testing';
import { ClockAppSelectors } from '../state/clockApp';
import { clockingForEachTest, havePunched, press, sentPunches, settle, show } from '../testing/clocking';
import { read } from '../testing/timeClock';
import { TimeClockWidget } from '../widgets/TimeClockWidget';

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() },
}));

clockingForEachTest();

async function openClockFace() {
  await show(TimeClockWidget);
  await press('Clock in', 'Adjust time');
  return jest.mocked(DateTimePickerAndroid.open).mock.lastCall?.[0];
}

test("the clock face starts at the store's time, and the time set on it is punched", async () => {
  const face = await openClockFace();
  expect([face?.value.getHours(), face?.value.getMinutes()]).toEqual([13, 0]);

  const picked = new Date(2027, 2, 2, 12, 50);
  act(() => face?.onValueChange?.({ nativeEvent: { timestamp: picked.getTime(), utcOffset: 0 } }, picked));
  await settle();
  await press('Confirm');
  expect(sentPunches()).toMatchObject([{ punchDateTime: '20270302125000' }]);
});

test('dismissing the clock face gives the punch up', async () => {
  const face = await openClockFace();
  act(() => face?.onDismiss?.());
  await settle();
  expect([screen.queryByText('Confirm'), read(ClockAppSelectors.getPunchType)]).toEqual([null, null]);
});

test.each([
  [{ notificationPermission: 'denied' }, true],
  [{ locationPermission: 'blocked' }, true],
  [{ notificationPermission: 'blocked' }, false],
])('with %j the card offers to ask for the permission: %s', async (device, isOffered) => {
  havePunched([1, '08:00']);
  Object.assign(fakeDevice, device);
  await show(TimeClockWidget);

  expect(screen.getByText('Activate your time clock')).toBeOnTheScreen();
  expect(screen.queryAllByRole('button').map(({ props }) => props.testID)).toEqual(
    isOffered ? ['TriggerPermissionsButton'] : [],
  );
});
