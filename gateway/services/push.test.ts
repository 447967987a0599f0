/*
 * Exercises push registration over HTTP and delivery over a WebSocket. Every registration here
 * uses the one device key "handheld", so a later one replaces the earlier, and the socket helper
 * greets with that same key to read what waited.
 */
import { once } from 'node:events';
import { WebSocket } from 'ws';
import { type Person, people } from '../company';
import { gatewayForEachTest } from '../testing';

const { gateway, call } = gatewayForEachTest();

const register = (as: Person, userId: string, optIn = true) =>
  call('/push/register', {
    as,
    headers: { 'Device-Secret': 'handheld' },
    body: { profile: { userId }, optIn },
  });

/**
 * Waits for the socket to open first, because ws throws on a send while it is still connecting.
 */
async function firstMessage() {
  const socket = new WebSocket(`${gateway().url}/push/messages`);
  await once(socket, 'open');
  socket.send(JSON.stringify({ deviceKey: 'handheld' }));
  return JSON.parse(String((await once(socket, 'message'))[0]));
}

test('only support may register for somebody else’s messages', async () => {
  expect((await register(people.colleague, 'areyes')).status).toBe(403);
  expect((await register(people.support, 'areyes')).status).toBe(200);
});

// Ana's title waits until Ben registers on the same device, which drops it. Her second message
// then finds no device, and Ben's title is withheld by his opt-out, so his silent message comes
// first.
test('a device gets what waited for its current person, and only silent messages after an opt-out', async () => {
  await register(people.hourly, 'areyes');
  gateway().push.send(people.hourly, { title: 'For Ana' });
  await register(people.colleague, 'bokafor', false);
  gateway().push.send(people.hourly, { customData: { for: 'Ana' } });
  gateway().push.send(people.colleague, { title: 'For Ben' });
  gateway().push.send(people.colleague, { customData: { for: 'Ben' } });

  expect(await firstMessage()).toEqual({ customData: { for: 'Ben' } });
});
