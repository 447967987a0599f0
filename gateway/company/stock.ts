import { between } from './dice';
import type { Item } from './items';
import type { Person } from './people';
import type { Store } from './stores';

export interface Quantities {
  /** On the sales floor and in the backroom together. */
  readonly onHand: number;
  readonly salesFloor: number;
  readonly backroom: number;
}

export interface StockChange {
  readonly time: number;
  readonly from: number;
  readonly to: number;
  readonly by?: Person;
}

/** One item in eleven is sold out, and one in three has cases in the backroom. */
function openingStock({ itemNumber, shelfCapacity, casePack }: Item, store: Store): Quantities {
  const kind = itemNumber + Number(store.number);
  if (kind % 11 === 0) return { onHand: 0, salesFloor: 0, backroom: 0 };
  const salesFloor = between(2, shelfCapacity, 'floor', itemNumber, store.number);
  const backroom = kind % 3 === 0 ? casePack * between(1, 3, 'backroom', itemNumber, store.number) : 0;
  return { onHand: salesFloor + backroom, salesFloor, backroom };
}

export function createStock(now: () => number) {
  const changed = new Map<string, { quantities: Quantities; changes: readonly StockChange[] }>();
  const keyOf = (item: Item, store: Store) => `${store.number}/${item.itemNumber}`;

  const of = (item: Item, store: Store) =>
    changed.get(keyOf(item, store))?.quantities ?? openingStock(item, store);

  /** Oldest first. */
  const changesOf = (item: Item, store: Store) => changed.get(keyOf(item, store))?.changes ?? [];

  /** The difference goes to the sales floor; the backroom shrinks only when it must. */
  function set(item: Item, store: Store, onHand: number, by?: Person) {
    const before = of(item, store);
    const backroom = Math.max(0, Math.min(before.backroom, onHand));
    changed.set(keyOf(item, store), {
      quantities: { onHand, backroom, salesFloor: onHand - backroom },
      changes: [...changesOf(item, store), { time: now(), from: before.onHand, to: onHand, by }],
    });
  }

  return { of, set, changesOf };
}

export type Stock = ReturnType<typeof createStock>;
