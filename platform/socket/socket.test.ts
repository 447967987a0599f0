/*
 * Checks `keepConnected` against a fake socket and a fake clock: silence replaces the socket, an
 * answer keeps it, and closing leaves no timer behind.
 */
import { FakeWebSocket } from '../testing/FakeWebSocket';
import { keepConnected } from '.';

Object.assign(globalThis, { WebSocket: FakeWebSocket });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a socket that falls silent is replaced, one that answers is kept, and none comes back after the end', () => {
  const connection = keepConnected({
    url: 'https://service.test',
    greeting: () => ({ hello: 1 }),
    onMessage() {},
  });
  const first = FakeWebSocket.latest;
  first.accept();

  jest.advanceTimersByTime(45_000);
  first.say('pong');
  jest.advanceTimersByTime(45_000);
  expect(FakeWebSocket.latest).toBe(first);

  // The pong at 45 s puts the ping at 75 s and the reconnect at 105 s; the pause after it is at
  // most 1 s, so 106 s suffices.
  jest.advanceTimersByTime(16_000);
  FakeWebSocket.latest.accept();
  expect(FakeWebSocket.latest.sent).toEqual(['{"hello":1}']);

  connection.close();
  expect(jest.getTimerCount()).toBe(0);
});
