/*
 * Checks that closing a sheet calls its owner back exactly once, with fake timers standing in for
 * the slide.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BottomSheet } from './BottomSheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a sheet that is closed tells its owner once, not again when it has slid away', () => {
  // Plays the owner, which clears `visible` as soon as it is told.
  const onDismiss = jest.fn(() => screen.rerender(sheet(false)));
  const sheet = (visible: boolean) => (
    <BottomSheet visible={visible} title="Order statuses" onDismiss={onDismiss} />
  );
  render(sheet(true));
  fireEvent.press(screen.getByLabelText('Close'));
  // Runs well past the sheet's 200 ms animation.
  act(() => jest.advanceTimersByTime(1000));

  expect(screen.queryByText('Order statuses')).toBeNull();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});
