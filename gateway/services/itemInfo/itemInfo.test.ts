/*
 * Calls the gateway over its routes and checks discovery, refusals and the two ways a count can
 * go: booked at once, or held for a manager. Expected stock is worked out from the on-hand read in
 * the test, so no figure is fixed here.
 */
import { findItem, type Item, people, stores } from '../../company';
import { gatewayForEachTest } from '../../testing';

const { gateway, call } = gatewayForEachTest();

const store = stores.supercenter;
const granola = findItem('079990920025') as Item;
const EXTERNAL = '/api-proxy/service/ivx/cloud-ivx-gateway/v1';
const DISCOVERY = '/discovery/countries/US/divisions/1/stores/100/users/ana';
/**
 * Number drops any leading zeros of the gtin, so the path holds plain digits.
 */
const COUNTS = `/api-proxy/service/counts/orchestrator/v1/country/US/store/100/gtin/${Number(granola.gtin)}`;
const headers = {
  'kv_sec.key_version': '1',
  'KV_SVC.NAME': 'COUNTS-ORCHESTRATOR',
  'KV_SVC.ENV': 'stg:1.0.0',
};

const lookUp = (identifier: string, options = {}) =>
  call(`${EXTERNAL}/itemInfo/info/api/v4/countries/US/stores/100/itemIdentifiers/${identifier}`, {
    headers,
    ...options,
  });

/**
 * Sends figures that agree with each other: with 40 on hand, -2 gives a new count of 38. The
 * response is returned, so that a test can check its status.
 */
function count(onHandAdjustment: number) {
  const originalOnHand = gateway().company.stock.of(granola, store).onHand;
  const newOnHand = originalOnHand + onHandAdjustment;
  const body = {
    createAuthor: 'ana',
    newOnHand,
    originalOnHand,
    onHandAdjustment,
    financialQuantity: newOnHand,
  };
  return call(`${COUNTS}/adjustment-count`, { headers, body });
}

test('discovery gives addresses on the caller’s network, and outside asks who calls', async () => {
  gateway().wifi.store = store;
  // Inside the network the app need not name itself, so the call is made without that header.
  const inside = await call(`/internal/item-services${DISCOVERY}`, {
    headers: { 'KV_CONSUMER.ID': undefined },
  });
  const outside = await call(EXTERNAL + DISCOVERY, { headers });
  const isInside = ({ matchUrl }: { matchUrl: string }) => matchUrl.includes('/internal/');

  expect(inside.body.endpoints.serviceList.map(isInside)).toEqual([true, true, true, true]);
  expect(outside.body.endpoints.serviceList.some(isInside)).toBe(false);
  // Without the shared headers kv_sec.key_version is missing, which requireHeaders refuses outside
  // the network.
  expect((await call(EXTERNAL + DISCOVERY)).status).toBe(400);
});

test('an unknown item, an unsupported barcode and another store are refused differently', async () => {
  expect((await lookUp('12345')).body.error.name).toBe('SL300');
  expect((await lookUp('hello')).body.error.name).toBe('UL100');
  // The item exists, but storeOf is asked before the handler runs, so the store decides first.
  expect((await lookUp(granola.upc, { as: people.otherStore })).status).toBe(403);
});

test('a small count is booked at once, and shows in the history', async () => {
  const { onHand } = gateway().company.stock.of(granola, store);
  await count(-2);

  expect((await lookUp(granola.upc)).body.data.inventory.onHandQty).toBe(onHand - 2);
  // The window is today and yesterday, with today at offset 0, so a count made just now falls
  // inside it.
  const window = 'dayLimit=2&dayOffset=0&eventLimit=3000';
  const { body } = await call(
    `${EXTERNAL}/itemInfo/history/api/v3/countries/US/stores/100/replenishGroupNumbers/${granola.replenishmentGroupNumber}?${window}`,
    { headers },
  );
  // Events come grouped by date, so the groups are flattened first. The quantity is the change and
  // not the new count.
  expect(Object.values(body.data.items).flat()).toContainEqual(
    expect.objectContaining({ eventType: 'ON_HAND_CHANGED', quantity: -2, user: 'Ana Reyes' }),
  );
});

test('a large count waits for a manager, and blocks the next', async () => {
  const { stock, counts } = gateway().company;
  const { onHand } = stock.of(granola, store);
  await count(100);

  // A waiting count must leave the stock as it was.
  expect(stock.of(granola, store).onHand).toBe(onHand);
  expect(counts.waitingFor(granola, store)).toMatchObject({
    newOnHand: onHand + 100,
    countedBy: people.hourly,
  });
  expect((await call(`${COUNTS}/execution-status`, { headers })).body).toEqual({
    status: 'PENDING_MANAGER_APPROVAL',
  });
  // Even a change of 1 is refused while the large count waits.
  expect((await count(1)).status).toBe(409);
});
