import { Aedes, type AuthenticateError, type Client } from 'aedes';
import { createWebSocketStream } from 'ws';
import type { Person } from '../../company';
import type { Desk } from '../../desk';
import { baseIdOf } from './talkers';

export const BROKER_PATH = '/walkie/broker';

const NOT_AUTHORIZED = 5;
/** A frame of sound has a third of it. */
const MOST_BYTES = 1000;

interface Observer {
  onPresence(person: Person, presence: string): void;
  /** The first frame of a talk to one colleague. */
  onCall(from: Person, toUserId: string): void;
}

/** The levels of a topic below the person's own store; none for any other topic. */
function levelsInStore({ store }: Person, topic: string) {
  const root = `walkie/${store?.country}-${Number(store?.number)}/`;
  return topic.startsWith(root) ? topic.slice(root.length).split('/') : [];
}

function mayPublish(person: Person, topic: string, retain: boolean) {
  const [subject, ...levels] = levelsInStore(person, topic);
  if (levels.at(-1) !== baseIdOf(person.login)) return false;
  if (subject === 'presence') return levels.length === 1;
  return !retain && levels.length === { groups: 1, talk: 3 }[subject as string];
}

function maySubscribe(person: Person, filter: string) {
  const wanted = levelsInStore(person, filter).join('/');
  const allowed = ['presence/+', 'groups/+', 'talk/store/all/+', `talk/user/${baseIdOf(person.login)}/+`];
  // Any group of the store: the assistant joins one for a single talk, without a membership.
  return allowed.includes(wanted) || /^talk\/group\/\d+\/\+$/.test(wanted);
}

/** The MQTT broker. The password is the bearer token, and nobody reaches beyond their own store. */
export async function addBroker(desk: Desk, observer: Observer) {
  const holders = new WeakMap<Client, Person>();
  const openCalls = new WeakMap<Client, string>();

  function observe(client: Client, person: Person, topic: string, payload: Buffer | string) {
    const [subject, kind, id = ''] = levelsInStore(person, topic);
    if (subject === 'presence') observer.onPresence(person, String(payload));
    if (subject !== 'talk' || kind !== 'user') return;
    if (payload.length > 0 && openCalls.get(client) !== id) observer.onCall(person, id);
    openCalls.set(client, payload.length > 0 ? id : '');
  }

  const broker = await Aedes.createBroker({
    // A listener who has stopped reading soon holds up everybody, until this has passed.
    drainTimeout: 1000,

    authenticate(client, username, password, done) {
      const person = desk.tokens.holderOf(String(password));
      const isKnown = person?.store && person.userType === 'ASSOCIATE' && baseIdOf(person.login) === username;
      // In a lasting session aedes also stores the filters that it refused, and collects for them while the
      // client is away: one allowed filter beside "#" would bring in the talks of every store.
      if (!isKnown || !client.clean) {
        const refusal = Object.assign(new Error('Not admitted'), { returnCode: NOT_AUTHORIZED });
        return done(refusal as AuthenticateError, false);
      }
      holders.set(client, person);
      done(null, true);
    },

    authorizePublish(client, { topic, retain, payload }, done) {
      const person = client && holders.get(client);
      if (!person || !mayPublish(person, topic, retain) || payload.length > MOST_BYTES)
        return done(new Error(`May not publish to ${topic}`));
      observe(client, person, topic, payload);
      done(null);
    },

    authorizeSubscribe(client, subscription, done) {
      const person = holders.get(client);
      done(null, person && maySubscribe(person, subscription.topic) ? subscription : null);
    },
  });

  desk.socket(BROKER_PATH, socket => void broker.handle(createWebSocketStream(socket)));

  return { close: () => new Promise<void>(resolve => broker.close(resolve)) };
}
