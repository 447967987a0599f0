/*
 * Drives the iOS wheels through the whole time clock screen, from opening the picker to the punch
 * that reaches the fake server. The wheels cannot be turned by a press, so openWheels returns the
 * native picker's props and the tests call onValueChange themselves.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { act, screen } from '@testing-library/react-native';
import { fakeDevice } from '@velmora/platform/testing';
import { TimeClockScreen } from '../screens/TimeClockScreen';
import { clockingForEachTest, havePunched, press, sentPunches, settle, show } from '../testing/clocking';

clockingForEachTest();

async function openWheels() {
  havePunched([1, '08:00']);
  await show(TimeClockScreen);
  await press('Clock out', 'Adjust time');
  return screen.UNSAFE_getByType(DateTimePicker).props;
}

test('a time set on the wheels is punched', async () => {
  const wheels = await openWheels();
  // The wheels get a device-local date that reads like the store's clock, here 13:00. Its seconds
  // are compared with themselves, so they do not matter.
  expect(wheels.value).toEqual(new Date(2027, 2, 2, 13, 0, wheels.value.getSeconds()));

  act(() => wheels.onValueChange({}, new Date(2027, 2, 2, 12, 50)));
  await press('Done', 'Confirm');
  expect(sentPunches()).toMatchObject([{ punchType: '02', punchDateTime: '20270302125000' }]);
});

test("shortly after midnight, a time before it is yesterday's", async () => {
  jest.setSystemTime(Date.parse('2027-03-03T00:05-06:00'));
  const wheels = await openWheels();

  act(() => wheels.onValueChange({}, new Date(2027, 2, 3, 23, 55)));
  await press('Done', 'Confirm');
  expect(sentPunches()).toMatchObject([{ punchType: '02', punchDateTime: '20270302235500' }]);
});

test.each([
  ['cancelling', () => press('Cancel')],
  ['leaving the app', () => act(() => fakeDevice.moveTo('inactive'))],
])('%s gives the punch up and leaves nothing open', async (_, leave) => {
  await openWheels();
  // Leaving the app never touches the picker; it closes because the punch is cancelled.
  await leave();
  await settle();
  expect(screen.queryByRole('button', { name: /Done|Confirm/ })).toBeNull();
});
