/*
 * Runs useTimedMessage on fake timers, so that two messages can meet within one millisecond.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useTimedMessage } from './useTimedMessage';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a message that comes just as the one before it goes has its own time', () => {
  const { result } = renderHook(() => useTimedMessage(3000));
  const [, show] = result.current;
  act(() => show('first'));
  // Both steps share one act, so the first timer fires at 2999 + 1 = 3000 before the effects for
  // 'second' have run.
  act(() => {
    jest.advanceTimersByTime(2999);
    show('second');
    // The first one's time is up before the second is on the screen.
    jest.advanceTimersByTime(1);
  });
  expect(result.current[0]).toBe('second');

  act(() => jest.advanceTimersByTime(3000));
  expect(result.current[0]).toBeUndefined();
});
