import { createCounts } from './counts';
import { nth } from './dice';
import { items } from './items';
import { createMessageBox, type Notify } from './messageBox';
import { type Person, people } from './people';
import { possibleStaff, USUAL_STAFF_COUNT } from './staff';
import { createStock } from './stock';
import { type Store, stores } from './stores';

interface Options {
  readonly now: () => number;
  readonly notify: Notify;
  readonly staffCount?: number;
}

const HOUR = 3_600_000;

/** The counts that wait at the start: the item's place in the list, the difference found, and how long ago. */
const FIRST_COUNTS = [
  [10, 12, 30],
  [23, -2, 26],
  [52, 6, 5],
  [104, -1, 3],
  [105, 2, 1],
] as const;

/** What changes while a gateway runs, and what more than one of its services sees. */
export function createCompany({ now, notify, staffCount = USUAL_STAFF_COUNT }: Options) {
  const associates: readonly Person[] = [
    ...new Set([...Object.values<Person>(people), ...possibleStaff.slice(0, staffCount)]),
  ].filter(({ userType }) => userType === 'ASSOCIATE');
  const stock = createStock(now);
  const counts = createCounts(now, stock);

  for (const [index, difference, hoursAgo] of FIRST_COUNTS) {
    const item = nth(items, index);
    const store = stores.supercenter;
    const newOnHand = Math.abs(stock.of(item, store).onHand + difference);
    counts.add({ item, store, newOnHand, countedBy: people.colleague, time: now() - hoursAgo * HOUR });
  }

  return {
    /** Of all sites; no candidates. */
    associates,
    staffOf: (store: Store | undefined) => associates.filter(person => store && person.store === store),
    stock,
    counts,
    messages: createMessageBox(now, notify),
  };
}

export type Company = ReturnType<typeof createCompany>;
