import mqtt, { type MqttClient } from 'mqtt';
import type { PttEvents } from '../types';
import { type Audience, readTopic, topicsOf } from './topics';

export type { Audience };

type Presence = 'online' | 'busy' | 'dnd';
type GroupChange = Omit<PttEvents['updateActiveGroup'], 'userId'>;

export interface LineOptions {
  /** With "ws" or "wss". */
  readonly url: string;
  /** Country and number, such as "US-100". */
  readonly store: string;
  readonly userId: string;
  readonly token: string;
  /** Tokens expire in the course of a shift. */
  renewToken(): Promise<string>;
  readonly presence: Presence;
  readonly qosPublish: number;
  readonly qosSubscribe: number;
  onAvailable(available: boolean): void;
  onPresence(userId: string, presence: string): void;
  onGroupChange(userId: string, change: GroupChange): void;
  onFrame(from: string, to: Audience, frame: Uint8Array): void;
}

/** "Bad user name or password" and "not authorised". */
const REFUSALS: readonly unknown[] = [4, 5];

/** For how long a new presence may be on its way. */
const ANSWER_MS = 5000;
/** By then, whoever lost the line together with this person is back. */
const RETURN_MS = 5000;

const toQos = (level: number) => (level === 1 || level === 2 ? level : 0);

function readGroupChange(payload: string): GroupChange | undefined {
  try {
    const { action, groupId } = JSON.parse(payload);
    return Array.isArray(groupId) && groupId.every(Number.isInteger) ? { action, groupId } : undefined;
  } catch {
    return undefined;
  }
}

/** One person's connection to the broker, from the first `wake`. When it is lost it comes back by itself. */
export function openLine(options: LineOptions) {
  const { userId } = options;
  const topics = topicsOf(options.store);
  const groupTopic = (id: number) => topics.talk({ kind: 'group', id: String(id) }, '+');
  const subscriptions = new Set([
    topics.talk({ kind: 'user', id: userId }, '+'),
    topics.talk({ kind: 'store', id: 'all' }, '+'),
    topics.presence('+'),
    topics.groups('+'),
  ]);
  const subscribeOptions = { qos: toQos(options.qosSubscribe) } as const;
  let { presence, token } = options;
  let client: MqttClient | undefined;
  let available = false;
  let closed = false;
  /** Who is on the line, and whether the broker has said so since the last connect. */
  const colleagues = new Map<string, boolean>();
  let returnTimer: ReturnType<typeof setTimeout> | undefined;

  const connected = () => (client?.connected ? client : undefined);
  const publishPresence = (onAnswer?: (error?: Error) => void) =>
    client?.publish(topics.presence(userId), presence, { retain: true, qos: 1 }, onAnswer);
  const announce = () => void (connected() && publishPresence());

  function onPresence(from: string, status: string) {
    if (status === 'offline') colleagues.delete(from);
    else colleagues.set(from, true);
    options.onPresence(from, status);
  }

  /** A broker that crashed publishes nobody's will. Whoever has not come back with it has gone. */
  function dropMissing() {
    for (const [id, isBack] of colleagues) if (!isBack) onPresence(id, 'offline');
  }

  function setAvailable(next: boolean) {
    clearTimeout(returnTimer);
    if (next) returnTimer = setTimeout(dropMissing, RETURN_MS);
    if (next === available) return;
    available = next;
    options.onAvailable(next);
  }

  function onMessage(topic: string, payload: Uint8Array, isRetained: boolean) {
    const { subject, from, to } = readTopic(topic);
    // Only a presence still holds when it is read later. Nobody is calling with a talk that was kept.
    if (isRetained && subject !== 'presence') return;
    if (from === userId) {
      // The will of this person's other device, or of the connection before this one.
      if (subject === 'presence' && String(payload) === 'offline') announce();
    } else if (subject === 'talk') options.onFrame(from, to, payload);
    else if (subject === 'presence') onPresence(from, String(payload));
    else {
      const change = readGroupChange(String(payload));
      if (change) options.onGroupChange(from, change);
    }
  }

  function connect() {
    const own = mqtt.connect(options.url, {
      // The client's own ids are too short to be unique across a chain, and namesakes throw each other out.
      clientId: `${userId}-${Math.random().toString(36).slice(2)}`,
      username: userId,
      password: token,
      keepalive: 10,
      connectTimeout: 5000,
      // A whole store loses its Wi-Fi at once, and should not come back in the same instant.
      reconnectPeriod: 1000 + Math.random() * 2000,
      reconnectOnConnackError: true,
      resubscribe: false,
      queueQoSZero: false,
      will: { topic: topics.presence(userId), payload: 'offline', retain: true, qos: 1 },
    });
    own.on('connect', () => {
      for (const id of colleagues.keys()) colleagues.set(id, false);
      own.subscribe([...subscriptions], subscribeOptions, error => {
        if (error || client !== own) return;
        announce();
        setAvailable(true);
      });
    });
    own.on('reconnect', () => {
      own.options.password = token;
    });
    own.on('close', () => client === own && setAvailable(false));
    own.on('error', async error => {
      if (REFUSALS.includes((error as { code?: unknown }).code) && client === own)
        token = await options.renewToken().catch(() => token);
    });
    own.on('message', (topic, payload, { retain }) => client === own && onMessage(topic, payload, retain));
    return own;
  }

  /** Without a goodbye, which a dead line would never finish: the broker then publishes the will. */
  function rest() {
    client?.end(true);
    client = undefined;
    setAvailable(false);
  }

  return {
    wake() {
      if (!closed) client ??= connect();
    },
    rest,
    close() {
      closed = true;
      rest();
    },

    isAvailable: () => available,

    senderTo(audiences: readonly Audience[]) {
      const targets = audiences.map(audience => topics.talk(audience, userId));
      const qos = toQos(options.qosPublish);
      return (frame: Uint8Array) => {
        // The client takes any Uint8Array; only its types ask for Node's Buffer.
        for (const topic of targets) connected()?.publish(topic, frame as Buffer, { qos });
      };
    },

    setPresence(next: Presence) {
      presence = next;
      announce();
    },

    /** Waits until the broker has it, through a short loss of the connection too. */
    confirmPresence(next: Presence) {
      presence = next;
      return new Promise<void>((resolve, reject) => {
        const timer = setTimeout(reject, ANSWER_MS, new Error('There is no connection'));
        publishPresence(error => {
          clearTimeout(timer);
          if (error) reject(error);
          else resolve();
        });
      });
    },

    announceGroups: (change: GroupChange) =>
      void connected()?.publish(topics.groups(userId), JSON.stringify(change), { qos: 1 }),

    /** Without a connection, the next one subscribes. */
    async join(groupIds: readonly number[]) {
      const added = groupIds.map(groupTopic);
      for (const topic of added) subscriptions.add(topic);
      if (added.length) await connected()?.subscribeAsync(added, subscribeOptions);
    },

    leave(groupIds: readonly number[]) {
      for (const topic of groupIds.map(groupTopic)) {
        subscriptions.delete(topic);
        connected()?.unsubscribe(topic);
      }
    },
  };
}
