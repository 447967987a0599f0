/*
 * Checks the walkie-talkie services over HTTP: signed addresses for sound files, voice messages
 * and groups. The helpers ask, signatureFor and upload build on each other, since an upload first
 * needs a signature from a GraphQL query. Time passes only by setting the gateway's clock, and
 * each test starts with a fresh gateway.
 */
import { type Person, people } from '../../company';
import { gatewayForEachTest } from '../../testing';
import { WALKIE_SERVICES } from './talkers';

const { gateway, call } = gatewayForEachTest();

const STORE = { store: 100, countryCode: 'US' };
const HOUR = 3_600_000;

/**
 * Names that begin with "get" become queries, all others mutations. The alias puts any operation's
 * result under "answer"; when there is no data, only the status is returned.
 */
async function ask(as: Person, operation: string, parameter: object, selection = '', service = '') {
  const kind = operation.startsWith('get') ? 'query' : 'mutation';
  const query = `${kind} ($parameter: Input!) { answer: ${operation}(parameters: $parameter) { success ${selection} } }`;
  const { status, body } = await call(`${WALKIE_SERVICES}${service}/graphql`, {
    as,
    body: { query, variables: { parameter } },
  });
  return { status, ...body.data?.answer };
}

/**
 * The person's own store number replaces 100, so someone from another store gets a valid signature
 * for their own store. The blob address stays that of store 100, which is what makes the later 403
 * meaningful.
 */
const signatureFor = async (person: Person) =>
  (await ask(person, 'getSasToken', { ...STORE, store: person.store?.number }, 'response')).response;
const blob = (signature: string) => `${WALKIE_SERVICES}/azure/us-100/a.wav?${signature}`;
const upload = async (as: Person) =>
  call(blob(await signatureFor(as)), {
    as,
    method: 'PUT',
    body: 'UklGR+/=',
    headers: { 'x-ms-blob-type': 'BlockBlob' },
  });

test('a signed address opens one store for an hour, and nobody replaces the sound of another', async () => {
  const signature = await signatureFor(people.hourly);
  expect((await upload(people.hourly)).status).toBe(201);
  expect((await upload(people.colleague)).status).toBe(409);
  expect((await call(blob(signature))).status).toBe(200);
  expect((await call(blob(await signatureFor(people.otherStore)))).status).toBe(403);
  expect((await ask(people.otherStore, 'getSasToken', STORE)).status).toBe(403);

  // One second past the hour, so the signature that just worked has run out.
  gateway().clock.set(new Date(gateway().clock.now() + HOUR + 1000).toISOString());
  expect((await call(blob(signature))).status).toBe(403);
});

test('a voice message reaches its recipient once, and expires', async () => {
  const expiresAt = gateway().clock.now() + HOUR;
  const message = { ...STORE, fromUser: 'areyes', toUser: 'bokafor', azureFilePath: 'a.wav', metadata: '{}' };
  const send = (as: Person) => ask(as, 'createVoiceMessage', { ...message, expiresAt });
  const listOfBen = (as: Person) =>
    ask(as, 'getAllIncomingVoiceMessages', { ...STORE, userId: 'bokafor' }, 'response { voiceMessageId }');

  // Nothing has been uploaded yet, so the same message that succeeds below is declined here.
  expect((await send(people.hourly)).success).toBe(false);
  await upload(people.hourly);
  await send(people.hourly);
  await send(people.hourly);
  expect((await send(people.manager)).status).toBe(403);

  const { response } = await listOfBen(people.colleague);
  expect(response).toHaveLength(1);
  expect((await listOfBen(people.hourly)).status).toBe(403);
  // The sender may not mark the message as read; only its recipient may.
  expect((await ask(people.hourly, 'markVoiceMessageAsRead', response[0])).status).toBe(403);

  gateway().clock.set(new Date(expiresAt + 1000).toISOString());
  expect((await listOfBen(people.colleague)).response).toEqual([]);
});

test('people join groups only for themselves', async () => {
  const join = (as: Person, groups: number[]) =>
    ask(as, 'setActiveGroup', { ...STORE, userId: 'areyes', groups }, '', '/groups');

  expect((await join(people.colleague, [2])).status).toBe(403);
  expect((await join(people.hourly, [99])).success).toBe(false);
  await join(people.hourly, [2, 3]);

  // The login is in capitals and has its store suffix here, yet must find the groups that "areyes"
  // joined.
  const parameter = { countryCode: 'US', userIds: ['AREYES.S00100'] };
  const presence = await ask(people.hourly, 'getPresenceByUserInStore', parameter, 'response { groups }');
  expect(presence.response).toEqual([{ groups: [2, 3] }]);
});
