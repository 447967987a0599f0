/*
 * Runs the push client against a fake server and socket, with the notification centre mocked. Each
 * test starts charged and registered, feeds a message in through the latest socket, and checks the
 * events heard along with the calls made to the mock or the server.
 */
import { fakeDevice, fakeServer, fakeSignOn } from '../testing';
import { FakeWebSocket } from '../testing/FakeWebSocket';
import { PelkoPushEvents } from './events';
import { notificationCentre } from './notificationCentre';
import { Pelko } from './pelko';

jest.mock('./notificationCentre', () => ({
  notificationCentre: {
    getPushToken: async () => 'system-token',
    dropPushToken: jest.fn(async () => {}),
    show: jest.fn(async () => {}),
    watch() {},
  },
}));

Object.assign(globalThis, { WebSocket: FakeWebSocket });

let heard: string[];

// Added once for the whole run; they push to whichever array `heard` holds, so replacing it before
// each test is enough.
for (const kind of ['onForegroundNotification', 'onContentAvailableNotification'] as const)
  PelkoPushEvents.addListener(kind, () => heard.push(kind));

beforeEach(async () => {
  heard = [];
  jest.clearAllMocks();
  // The mock does give a push token, so it is `overSocket` that makes `register` open the socket.
  fakeServer.answer('/push/', { profileId: 'p', overSocket: true });
  await Pelko.charge({ appUUID: 'app', consumerId: 'c', environment: 'DEV', authToken: 'token' });
  await Pelko.register({ userId: 'ana', domain: 'STOREORCLUB', countryCode: 'US' });
});
// Disconnects, so that the next registration opens a new socket.
afterEach(() => Pelko.unregister().catch(() => {}));

test.each([
  ['active', { title: 'Hello' }, ['onForegroundNotification'], 0],
  ['inactive', { title: 'Hello' }, ['onForegroundNotification'], 0],
  ['background', { title: 'Hello' }, [], 1],
  ['background', { customData: {} }, ['onContentAvailableNotification'], 0],
] as const)('while the app is %s, %j is heard as %j and shown %i times', (state, message, kinds, shown) => {
  fakeDevice.moveTo(state);

  FakeWebSocket.latest.say(message);

  expect(heard).toEqual(kinds);
  expect(notificationCentre.show).toHaveBeenCalledTimes(shown);
});

test('a tab whose person has gone stops listening, and leaves the registration to whoever signed in in another', async () => {
  // `unregister` then closes this tab's socket but returns before it posts anything.
  fakeSignOn.heldByOtherTab = true;

  await Pelko.unregister();
  FakeWebSocket.latest.say({ title: 'For Ben' });

  expect(heard).toEqual([]);
  expect(fakeServer.requests('/unregister')).toEqual([]);
});

test('after a sign-out in a dead spot, neither way brings that person’s messages', async () => {
  // The socket is closed before the request, so the failure only adds the dropped token and the
  // rejection.
  fakeServer.fail('/unregister', 'unreachable');

  await expect(Pelko.unregister()).rejects.toThrow();
  FakeWebSocket.latest.say({ title: 'For Ana' });

  expect(heard).toEqual([]);
  expect(notificationCentre.dropPushToken).toHaveBeenCalled();
});
