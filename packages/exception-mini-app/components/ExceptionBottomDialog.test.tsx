/*
 * Checks that a press on the backdrop closes a dialog unless that is disabled, and that the dialog
 * shows again after visible has gone to false and back. Fake timers let its animations run out at
 * once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ExceptionBottomDialog } from './ExceptionBottomDialog';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['touchable-backdrop', false, 0],
  ['non-touchable-backdrop', true, 1],
])('after a press on its %s a dialog is there: %s', (backdrop, disableBackdrop, isThere) => {
  const dialog = (visible: boolean) => (
    <ExceptionBottomDialog visible={visible} disableBackdrop={disableBackdrop}>
      <Text>Sure?</Text>
    </ExceptionBottomDialog>
  );
  const settle = () => act(() => jest.advanceTimersByTime(1000));
  render(dialog(true));
  settle();
  // The query also takes in elements hidden from accessibility, which it would otherwise pass
  // over.
  fireEvent.press(screen.getByTestId(backdrop, { includeHiddenElements: true }));
  settle();
  expect(screen.queryAllByText('Sure?')).toHaveLength(isThere);

  screen.rerender(dialog(false));
  screen.rerender(dialog(true));
  settle();
  expect(screen.getByText('Sure?')).toBeVisible();
});
