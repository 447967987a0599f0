/*
 * Lets a test set a time by calling the picker's own change handler, with props caught from a
 * mocked `open` on Android or read from the rendered picker elsewhere.
 */
import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { press, settle } from './clocking';

/** Presses a button that opens the device's time picker, and sets "HH:mm" there. */
export async function pickTime(button: string, time: string) {
  const openClockFace = jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation();
  await press(button);
  const isAndroid = Platform.OS === 'android';
  const picker = isAndroid ? openClockFace.mock.lastCall?.[0] : screen.UNSAFE_getByType(DateTimePicker).props;
  // Restored before the check below, so that a missing picker does not leave `open` mocked.
  openClockFace.mockRestore();

  if (!picker) throw new Error(`"${button}" opened no picker`);
  const [hours = 0, minutes] = time.split(':').map(Number);
  // Keeps the picker's day and changes only its hours and minutes.
  act(() => picker.onValueChange({}, new Date(new Date(picker.value).setHours(hours, minutes))));
  await (isAndroid ? settle() : press('Done'));
}
