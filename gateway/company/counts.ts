/*
 * Keeps one gateway's stock counts in memory, from the moment somebody counts until a manager
 * decides. A count records the stock on hand as it is added, and settling it swaps the record for
 * a settled copy; an approval also writes the new number to the stock. Items and stores are
 * compared by identity, so callers must pass the shared objects and not copies.
 */
import { randomUUID } from 'node:crypto';
import type { Item } from './items';
import type { Person } from './people';
import type { Stock } from './stock';
import type { Store } from './stores';

export interface Count {
  readonly id: string;
  readonly item: Item;
  readonly store: Store;
  readonly countedBy: Person;
  readonly time: number;
  /**
   * The stock when the count was added; it is not refreshed at settling.
   */
  readonly originalOnHand: number;
  readonly newOnHand: number;
  readonly status: 'waiting' | 'approved' | 'denied';
  readonly settledBy?: Person;
}

type NewCount = Pick<Count, 'item' | 'store' | 'countedBy' | 'newOnHand'> & { readonly time?: number };

/** The counts that change the stock only once a manager has approved them. */
export function createCounts(now: () => number, stock: Stock) {
  // Setting an existing id again keeps its place in a Map, so settling does not disturb the order.
  // That order is the order of adding, so whoever passes a `time` must add the older counts first.
  const counts = new Map<string, Count>();

  /** Oldest first, settled ones too. */
  const all = (store: Store) => [...counts.values()].filter(count => count.store === store);
  const waiting = (store: Store) => all(store).filter(({ status }) => status === 'waiting');
  const waitingFor = (item: Item, store: Store) => waiting(store).find(count => count.item === item);

  return {
    all,
    waiting,
    waitingFor,

    /** Gives nothing while an earlier count of the item still waits. */
    add({ time = now(), ...given }: NewCount) {
      if (waitingFor(given.item, given.store)) return undefined;
      const originalOnHand = stock.of(given.item, given.store).onHand;
      const count: Count = { ...given, id: randomUUID(), time, originalOnHand, status: 'waiting' };
      counts.set(count.id, count);
      return count;
    },

    /** Gives nothing when no such count waits. */
    settle(id: string, status: 'approved' | 'denied', settledBy: Person) {
      const count = counts.get(id);
      // Covers an unknown id as well as a count already settled, so a second decision cannot write
      // to the stock again.
      if (count?.status !== 'waiting') return undefined;
      const settled: Count = { ...count, status, settledBy };
      counts.set(id, settled);
      // Passes the number counted, not the difference from originalOnHand, and names the person
      // who counted rather than the one who approved.
      if (status === 'approved') stock.set(count.item, count.store, count.newOnHand, count.countedBy);
      return settled;
    },
  };
}
