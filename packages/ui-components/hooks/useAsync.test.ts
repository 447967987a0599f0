/*
 * Checks useAsync against overlapping loads, a plain value as source, and a failing reload.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useAsync } from './useAsync';

test('a slow answer does not replace the one that was asked for after it', async () => {
  // Keeps each day's resolve function, so the test can answer in any order.
  const answer: Record<string, (text: string) => void> = {};
  const ask = (day: string) => new Promise<string>(resolve => Object.assign(answer, { [day]: resolve }));
  const { result, rerender } = renderHook((day: string) => useAsync(() => ask(day), [day]), {
    initialProps: 'monday',
  });

  rerender('tuesday');
  await act(async () => answer.tuesday?.('late shift'));
  // Monday's answer arrives last, after its load was overtaken, and must be dropped.
  await act(async () => answer.monday?.('early shift'));

  expect(result.current).toMatchObject({ fetching: false, result: 'late shift' });
});

test('a value that is there already counts as loaded', async () => {
  const { result } = renderHook(() => useAsync('monday'));
  // Lets the pending promise settle, since even a plain value is awaited.
  await act(async () => {});

  expect(result.current).toMatchObject({ fetching: false, result: 'monday' });
});

test('a failed reload keeps the last result, and the next one clears the failure', async () => {
  const source = jest.fn().mockResolvedValue('first');
  const { result } = renderHook(() => useAsync(source));
  await act(async () => {});

  // The rejection serves one call; later calls give 'second'.
  source.mockRejectedValueOnce('offline').mockResolvedValue('second');
  await act(result.current.reload);
  expect(result.current).toMatchObject({ fetching: false, error: 'offline', result: 'first' });

  await act(result.current.reload);
  // toEqual rather than toMatchObject, because a leftover error would slip through a partial
  // match.
  expect(result.current).toEqual({ fetching: false, result: 'second', reload: expect.any(Function) });
});
