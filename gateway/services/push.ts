import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import { IMPERSONATOR_GROUP, type Person } from '../company';
import { type Desk, onGreeting, Refusal, type Request, type SignedRequest } from '../desk';

/** Without title and body it is silent, and also reaches those who have not opted in. */
export interface PushMessage {
  readonly title?: string;
  readonly body?: string;
  readonly customData?: Readonly<Record<string, string>>;
}

interface Registration {
  readonly userId: string;
  readonly optIn: boolean;
  /** What was sent while the device was out of reach. */
  readonly waiting: PushMessage[];
}

const pushIdOf = ({ login }: Person) => login.replace(/\.s\d+/, '');

function deviceKeyOf({ headers }: Request) {
  const key = headers['device-secret'];
  if (!key) throw new Refusal(400, 'Device-Secret is missing');
  return key;
}

/** Delivers over sockets only: it has no way to the push services of Android and iOS. */
export function addPush(desk: Desk) {
  // Both by device key: a device has one profile at a time.
  const registrations = new Map<string, Registration>();
  const sockets = new Map<string, WebSocket>();

  function deliverWaiting(deviceKey: string) {
    const socket = sockets.get(deviceKey);
    if (!socket || socket.readyState !== socket.OPEN) return;
    for (const message of registrations.get(deviceKey)?.waiting.splice(0) ?? [])
      socket.send(JSON.stringify(message));
  }

  function register(request: SignedRequest) {
    const { profile, optIn } = (request.body ?? {}) as { profile?: { userId?: string }; optIn?: boolean };
    const userId = profile?.userId;
    if (!userId || typeof optIn !== 'boolean') throw new Refusal(400, 'profile and optIn are needed');
    if (userId !== pushIdOf(request.person) && !request.person.groups.includes(IMPERSONATOR_GROUP))
      throw new Refusal(403, 'Not your profile');

    const deviceKey = deviceKeyOf(request);
    const former = registrations.get(deviceKey);
    registrations.set(deviceKey, { userId, optIn, waiting: former?.userId === userId ? former.waiting : [] });
    return { ...profile, profileId: randomUUID(), overSocket: true };
  }

  desk.route('POST', '/push/register', register, 'bearer');

  // Comes after the sign-out, when the token is gone: the device's own secret is the proof.
  desk.open('POST', '/push/unregister', request => void registrations.delete(deviceKeyOf(request)));

  desk.socket('/push/messages', socket =>
    onGreeting<{ deviceKey: string }>(socket, ({ deviceKey }) => {
      if (!registrations.has(deviceKey)) return socket.close();
      sockets.set(deviceKey, socket);
      deliverWaiting(deviceKey);
    }),
  );

  const devicesOf = (person: Person) =>
    [...registrations].filter(([, { userId }]) => userId === pushIdOf(person));

  return {
    /** To every device on which the person is registered. */
    send(person: Person, message: PushMessage) {
      for (const [deviceKey, { optIn, waiting }] of devicesOf(person)) {
        if (optIn || (!message.title && !message.body)) waiting.push(message);
        deliverWaiting(deviceKey);
      }
    },

    isRegistered: (person: Person) => devicesOf(person).length > 0,
  };
}

export type Push = ReturnType<typeof addPush>;
