/*
 * Checks the rules that the rest of the gateway leans on: logins and numbers are unique, each
 * written form of a code leads back to its item, and a count touches the stock only through an
 * approval. The first two tests work on the lists directly, the others through a gateway. Lookups
 * are compared by identity, so a double would fail even if it looked the same.
 */
import { gatewayForEachTest } from '../testing';
import {
  createCompany,
  findItem,
  findPerson,
  items,
  nth,
  people,
  pictureUrl,
  stores,
  withCheckDigit,
} from '.';

const { gateway } = gatewayForEachTest();
const store = stores.supercenter;
const cereal = nth(items, 0);

test.each([undefined, 400])('a staff of %s has no login or number twice', staffCount => {
  const staff = createCompany({ now: Date.now, notify() {}, staffCount }).staffOf(store);

  // An undefined count falls back to the default of 40, while 400 is as many as the staff list can
  // hold.
  expect(new Set(staff.map(({ qin }) => qin)).size).toBe(staffCount ?? 40);
  // findPerson gives the first match in the directory, so the second of two people with one login
  // would come back as somebody else and land in this list.
  expect(staff.filter(person => findPerson(person.login) !== person)).toEqual([]);
});

test('every code of an item finds that item, as a scanner or a service writes it', () => {
  // From the right, the weights 3 and 1 take turns and give 58, so 2 fills up to 60.
  expect(withCheckDigit('03600029145')).toBe('036000291452');
  for (const item of items) {
    const { upc, gtin, caseGtin, shelfLabel, itemNumber } = item;
    const codes = [
      upc,
      gtin,
      caseGtin,
      shelfLabel,
      itemNumber,
      Number(upc.slice(0, -1)),
      shelfLabel.slice(0, -1),
    ];
    expect(codes.filter(code => findItem(code) !== item)).toEqual([]);
    expect(shelfLabel).toMatch(/^40\d{10}$/);
  }
});

test.each(['approved', 'denied'] as const)('a count waits until it is %s, once', status => {
  const { counts, stock } = gateway().company;
  const before = stock.of(cereal, store).onHand;
  const counted = { item: cereal, store, countedBy: people.hourly, newOnHand: 99 };

  // Needs an item that no count waits for yet, or add would give nothing.
  const id = counts.add(counted)?.id ?? '';
  expect(counts.add(counted)).toBeUndefined();
  expect(stock.of(cereal, store).onHand).toBe(before);

  counts.settle(id, status, people.manager);
  // Tries to approve even after a denial: the first decision must stand.
  expect(counts.settle(id, 'approved', people.manager)).toBeUndefined();
  expect(stock.of(cereal, store).onHand).toBe(status === 'approved' ? 99 : before);
});

test("an item's picture is served to anybody", async () => {
  const response = await fetch(pictureUrl(gateway().url, cereal));

  // A PNG starts with a byte that is no letter, so the text is read from bytes 1 to 3.
  expect(Buffer.from(await response.arrayBuffer()).toString('latin1', 1, 4)).toBe('PNG');
});
