/*
 * Checks the outbox against a collector played by a mocked `fetch`, with fake timers in place of
 * its pauses. `collector` gives the listed answers in turn, then accepts, and keeps the records of
 * the batches answered with 204.
 */
import type * as Outbox from '.';

const { createOutbox } = jest.requireActual<typeof Outbox>('.');

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

function collector(...answers: (number | 'offline')[]) {
  const taken: unknown[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, request) => {
    const status = answers.shift() ?? 204;
    if (status === 'offline') throw new TypeError('Network request failed');
    if (status === 204) taken.push(...JSON.parse(String(request?.body)));
    return { status } as Response;
  });
  return { taken, outbox: createOutbox(() => 'http://collector') };
}

test('records written in a dead spot arrive later, once each and in order', async () => {
  const { taken, outbox } = collector('offline', 503);

  outbox.add({ line: 1 });
  await jest.advanceTimersByTimeAsync(1500);
  outbox.add({ line: 2 });
  // The attempts fall at 1, 3 and 7 seconds, because the pause doubles after each failure; the
  // second and third carry both records.
  await jest.advanceTimersByTimeAsync(60_000);

  expect(taken).toEqual([{ line: 1 }, { line: 2 }]);
});

test('neither a refused batch nor fields that refer to themselves hold up later records', async () => {
  const { taken, outbox } = collector(400);
  const fields: Record<string, unknown> = {};
  fields.self = fields;

  outbox.add({ message: 'refused' });
  await jest.advanceTimersByTimeAsync(1500);
  outbox.add({ message: 'circular', fields });
  await jest.advanceTimersByTimeAsync(1500);

  // A 400 is not tried again, so the first record is gone; the circular one arrives with its
  // fields replaced, hence the loose comparison.
  expect(taken).toEqual([expect.objectContaining({ message: 'circular' })]);
});
