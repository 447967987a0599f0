/*
 * Tests the desk through a running gateway where the network matters, and directly where it does
 * not. The gateway tests cover admission, the store's Wi-Fi, simulated faults and malformed
 * requests; the others cover route registration and GraphQL answers.
 */
import { connect } from 'node:net';
import { text } from 'node:stream/consumers';
import { people, stores } from '../company';
import { gatewayForEachTest } from '../testing';
import { answerGraphql, CORE_SERVICES, createDesk } from '.';

const { gateway, call } = gatewayForEachTest();
const GUARDED = `${CORE_SERVICES}/storeConfigs/v2/store/100`;

// Each row changes the usual headers, and undefined takes one away. The empty row shows that the
// usual ones suffice, so each refusal is due to its own change.
test.each([
  [{}, 200],
  [{ authorization: undefined }, 401],
  [{ authorization: 'Bearer made-up' }, 401],
  [{ SourceClient: undefined }, 400],
  [{ TokenApplied: 'now' }, 400],
  [{ 'KV_QOS.CORRELATION_ID': 'US-100-1234' }, 400],
  [{ impersonated_user: 'true' }, 403],
])('a request with %j gets status %i', async (headers, status) => {
  expect((await call(GUARDED, { as: people.hourly, headers })).status).toBe(status);
});

test("the store network's address answers only on a store's Wi-Fi", async () => {
  expect((await call('/internal')).status).toBe(404);

  gateway().wifi.store = stores.market;

  expect((await call('/internal')).status).toBe(200);
  expect((await call('/internal/store-wifi')).body).toEqual({ storeIds: ['5260'] });
  expect((await call('/store-wifi')).status).toBe(404);
});

test('a lost answer leaves the work done; a dropped request does not', async () => {
  const report = (message: string) => call('/analytics/velmora', { body: [{ message }] });

  gateway().faults.drop('/analytics');
  await expect(report('dropped')).rejects.toThrow();
  gateway().faults.loseAnswer('/analytics');
  await expect(report('unanswered')).rejects.toThrow();

  // The dropped report never reached its handler, while the other was logged before its answer got
  // lost.
  expect(gateway().logs).toEqual([{ message: 'unanswered' }]);
});

test('a request to no real address is refused, and the company goes on', async () => {
  const { port } = new URL(gateway().url);
  const send = async (...headers: string[]) => {
    const socket = connect(Number(port), '127.0.0.1');
    // The two empty strings end the text with two line breaks, the blank line that closes the
    // headers. Without it the server would wait for more.
    socket.end(['GET / HTTP/1.1', 'Host: not a host', 'Connection: close', ...headers, '', ''].join('\r\n'));
    return text(socket);
  };

  expect(await send()).toContain('HTTP/1.1 400');
  // A refused upgrade gets no bytes at all, unlike the plain request above.
  expect(await send('Connection: upgrade', 'Upgrade: websocket')).toBe('');
  expect((await call(GUARDED)).status).toBe(200);
});

test('a route cannot be registered twice, whatever its segments are called', () => {
  const desk = createDesk();
  desk.route('GET', '/items/:id', () => {});
  desk.route('PUT', '/items/:id', () => {});

  // Both GET paths shorten to "GET /items/:", while the PUT above differs by its method.
  expect(() => desk.open('GET', '/items/:upc', () => {})).toThrow('registered twice');
});

test('a mutation gets its arguments, and answers with the fields of a fragment', () => {
  const mutation = { rename: ({ name }: { name: string }) => ({ id: 1, name, secret: 'kept' }) };
  const query =
    'mutation ($to: String = "Bakery") { rename(name: $to) { ...F } } fragment F on T { id name }';

  // No variables are sent, so the default "Bakery" applies; `secret` is missing because the
  // fragment does not ask for it.
  expect(answerGraphql({ mutation }, { query })).toEqual({ data: { rename: { id: 1, name: 'Bakery' } } });
});
