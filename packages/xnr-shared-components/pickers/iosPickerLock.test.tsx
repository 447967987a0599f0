/*
 * Picks a time, covers the picker and uncovers it, then confirms. The pick must survive although
 * the wheels and buttons are unmounted in between.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CoveredContext } from '../sheets/CoveredContext';
import { DateTimePickerModal } from './DateTimePickerModal';

test('a time that has been picked outlasts the PIN prompt', () => {
  // No value is passed to the picker, so a lost pick would fall back to the current time and fail
  // the last check.
  const picked = new Date(2027, 2, 2, 12, 50);
  const onSelect = jest.fn();
  const picker = (isLocked: boolean) => (
    <CoveredContext value={isLocked}>
      <DateTimePickerModal visible mode="time" onSelect={onSelect} onCancel={jest.fn()} />
    </CoveredContext>
  );
  render(picker(false));
  act(() => screen.UNSAFE_getByType(DateTimePicker).props.onValueChange?.({} as never, picked));
  screen.rerender(picker(true));
  // Proves that the content really was taken away.
  expect(screen.queryByText('Done')).toBeNull();

  screen.rerender(picker(false));
  fireEvent.press(screen.getByText('Done'));
  expect(onSelect).toHaveBeenCalledWith(picked);
});
