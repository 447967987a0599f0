/*
 * Runs the shelf services through their HTTP routes and checks the effect on stock and on the
 * recorded jobs. The tests share one item, one store and one set of headers, while the state is
 * read from `gateway()` at the time of asking.
 */
import { type Item, items, people, stores } from '../../company';
import { SERVICES } from '../../desk';
import { gatewayForEachTest } from '../../testing';
import { IVX_GATEWAY, PRINTERS } from '.';

const { gateway, call } = gatewayForEachTest();
const [cereal] = items as [Item];
const { hourly, manager, otherStore } = people;
const store = stores.supercenter;
/**
 * One set for the different services called below, so some requests carry headers that their route
 * does not ask for.
 */
const headers = {
  'kv_sec.key_version': '1',
  'app-id': 'test',
  'user-id': 'test',
  'kv_svc.name': 'test',
  'kv_svc.env': 'test',
  'krv-svc-userid': 'test',
};
/**
 * A function, because the count has to be read afresh after each step.
 */
const onHand = () => gateway().company.stock.of(cereal, store).onHand;

test('an out takes the stock to zero, also when it is sent twice, and finding the item gives it back', async () => {
  const before = onHand();
  const save = (itemStatus: string, as = hourly) =>
    call(`${IVX_GATEWAY}/exceptions/exceptionwork/api/v1/countries/US/stores/100/departments/92/item`, {
      method: 'PUT',
      as,
      headers,
      body: {
        item: { replenishGroupNumber: cereal.replenishmentGroupNumber },
        exceptionWorkStatus: { itemStatus },
      },
    });

  // Refused before anything is saved; otherwise this out would already have set the count to zero.
  expect((await save('out', otherStore)).status).toBe(403);
  await save('out');
  // The second out finds zero on hand. If it saved that zero as the count before, the last
  // expectation would fail.
  expect((await save('out')).body).toMatchObject({ itemStatus: 'out', terminationReason: null });
  expect(onHand()).toBe(0);
  await save('in_stock');
  expect(onHand()).toBe(before);
});

test('only a case label that was printed can be printed again', async () => {
  const print = (fields: object) =>
    call(`${IVX_GATEWAY}/print/api/v2/countries/US/stores/100/backroomCaseLabel`, {
      headers,
      body: { printerInfo: { macAddress: PRINTERS[0].toLowerCase() }, gtin: cereal.gtin, ...fields },
    });

  // A null id asks for a new label, and the id in the answer is what the reprint below sends back.
  const { tagID } = (await print({ tagID: null, totalQty: 12 })).body;
  expect(await print({ tagID })).toMatchObject({ status: 202, body: { tagID } });
  expect((await print({ tagID: '1' })).status).toBe(207);
  // The first print and its reprint; the job with the unknown id is not among them.
  expect(gateway().shelf.print.jobs).toHaveLength(2);
});

test('only a salaried associate settles a count, and only once', async () => {
  const id = gateway().company.counts.add({ item: cereal, store, countedBy: hourly, newOnHand: 400 })?.id;
  const decide = async (as: typeof hourly, action: string) => {
    const body = [{ id, action, site: 100, approvedBy: as.login }];
    return (
      await call(`${SERVICES}/manager/approvals-orchestrator/v1/complete`, {
        method: 'PUT',
        as,
        headers,
        body,
      })
    ).status;
  };

  expect(await decide(hourly, 'APPROVE')).toBe(403);
  // The refused decision must leave the count alone, or the 400 checked at the end would prove
  // nothing.
  expect(onHand()).not.toBe(400);
  // The awaits in the list run one after another, and the order matters: approving again is
  // answered like the first time, but denying what is already approved is a conflict.
  expect([
    await decide(manager, 'APPROVE'),
    await decide(manager, 'APPROVE'),
    await decide(manager, 'DENY'),
  ]).toEqual([200, 200, 409]);
  expect(onHand()).toBe(400);
});
