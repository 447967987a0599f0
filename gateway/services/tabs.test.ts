/*
 * Checks the inbox, the sales figures and the anniversary card through HTTP calls, with the
 * gateway's clock set by hand where the time matters. The inbox and sales tests also check that a
 * request naming somebody else is refused with 403.
 */
import { type Person, people } from '../company';
import { type Call, gatewayForEachTest } from '../testing';
import { ANNIVERSARIES } from './anniversaries';
import { INBOX_MESSAGES } from './inbox';
import { METRICS } from './metrics';

const { gateway, call } = gatewayForEachTest();

const askInbox = (path: string, userId: string, options: Call = {}) =>
  call(INBOX_MESSAGES + path, {
    ...options,
    headers: { 'x-appuuid': 'a', 'x-appid': 'a', 'x-userid': userId },
  });

test('a user id names the same inbox with and without its store, and nobody else’s', async () => {
  const person = people.salaried;
  const messageId = gateway().company.messages.post(person, { title: 'Hello' });
  const count = async () => (await askInbox('/count', person.login, { as: person })).body.count;
  const before = await count();

  // Marks the message posted above as read, under the login without its store. The count asked
  // with the full login must then fall by one, which shows that both names lead to one inbox.
  const body = [{ messageId, createTs: '2027-03-02T12:00:00.000', readInd: true }];
  await askInbox('', 'dpatel', { as: person, method: 'PUT', body });

  expect(await count()).toBe(before - 1);
  expect((await askInbox('', 'dpatel', { as: people.hourly })).status).toBe(403);
});

test('sales grow through the day, and are told only to whom the request names', async () => {
  function salesAt(time: string, named: Person = people.hourly) {
    gateway().clock.set(time);
    const headers = {
      'x-request-entity-name': 'sales',
      'x-user-info': btoa(JSON.stringify({ userId: named.login })),
    };
    return call(`${METRICS}/sales/v1/v1/sales/summary/countries/US/stores/100`, { headers });
  }

  const morning = await salesAt('2027-03-02T15:00:00Z');

  expect((await salesAt('2027-03-02T21:00:00Z')).body.totalSales).toBeGreaterThan(morning.body.totalSales);
  expect((await salesAt('2027-03-02T21:00:00Z', people.manager)).status).toBe(403);
});

// Both moments are 12 April in UTC, but midnight at the store falls between them, so the card has
// to go by the store's date.
test.each([
  ['2027-04-12T04:00:00Z', 'tomorrow'],
  ['2027-04-12T06:00:00Z', 'today'],
])('at %s the anniversary of 12 April is %s at the store', async (time, titleKey) => {
  gateway().clock.set(time);

  const { body } = await call(`${ANNIVERSARIES}anniversaries/homescreen?storeNbr=6094&userId=a`);

  expect(body.homeCardData.anniversary).toMatchObject({
    titleKey,
    data: [{ fullName: 'Tom Walsh', timeFrame: 6, timeUnit: 'year' }],
  });
});
