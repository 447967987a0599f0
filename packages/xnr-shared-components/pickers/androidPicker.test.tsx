/*
 * Checks how the Android picker turns dialog callbacks into answers. The native module is mocked,
 * so the tests take the options passed to open and call their callbacks by hand. Answers and the
 * hidden notice land in one list, which lets a test check their order as well as their number.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { render, screen } from '@testing-library/react-native';
import { DateTimePickerModal } from './DateTimePickerModal';

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() },
}));

const open = jest.mocked(DateTimePickerAndroid.open);
/**
 * Months count from zero: this is 5 March, 7:00 local time.
 */
const SEVEN = new Date(2024, 2, 5, 7);

function openClock() {
  // The mocks are shared by the tests, so earlier calls would spoil the counts.
  jest.clearAllMocks();
  const heard: unknown[] = [];
  // Every call makes new callbacks, as a rendering owner would; the dialog must not reopen because
  // of them.
  const clock = (visible: boolean) => (
    <DateTimePickerModal
      visible={visible}
      mode="time"
      onSelect={time => heard.push(time)}
      onCancel={() => heard.push('cancelled')}
      onModalHide={() => heard.push('hidden')}
    />
  );
  render(clock(true));
  return {
    heard,
    dialog: open.mock.lastCall?.[0],
    show: (visible: boolean) => screen.rerender(clock(visible)),
  };
}

test('the clock face stays as it is while its owner renders again, and answers before it has hidden', () => {
  const { heard, dialog, show } = openClock();
  show(true);
  expect(open).toHaveBeenCalledTimes(1);

  dialog?.onValueChange?.({ nativeEvent: { timestamp: SEVEN.getTime(), utcOffset: 0 } }, SEVEN);
  show(false);

  expect(heard).toEqual([SEVEN, 'hidden']);
});

test('a clock face that its owner closes is not taken for a cancel', () => {
  const { heard, dialog, show } = openClock();

  show(false);
  // Plays the late dismissal that follows a close by the owner; it must add nothing to the list.
  dialog?.onDismiss?.();

  expect(DateTimePickerAndroid.dismiss).toHaveBeenCalledWith('time');
  expect(heard).toEqual(['hidden']);
});
