import { between, type Item, type Person, type Place, type Store } from '../../company';
import { specialCaseOf } from './specialCases';

type Section = Pick<Place, 'zone' | 'aisle' | 'section'>;

export const nameOf = ({ zone, aisle, section }: Section) => `${zone}${aisle}-${section}`;

/** The barcode on the section's aisle label. */
export const aisleLabelOf = (section: Section) => `LOC-${nameOf(section)}`;

export const sglnOf = (section: Section, store: Store) =>
  `urn:epc:id:sgln:0799900.${store.number.padStart(5, '0')}.${nameOf(section)}`;

/** The item's own shelf, then its displays. */
export const placesOf = (item: Item): readonly Place[] => (specialCaseOf(item).isNew ? [] : item.places);

/** A case a bin, and what is left in the last of at most three. */
export function binsOf(item: Item, backroom: number) {
  const count = Math.min(3, Math.ceil(backroom / item.casePack));
  return Array.from({ length: count }, (_, index) => ({
    aisle: String(between(1, 18, 'bin', item.department.number)),
    rack: 'ABC'.charAt(index),
    slot: String(between(1, 9, 'slot', item.itemNumber, index)),
    quantity: index < count - 1 ? item.casePack : backroom - item.casePack * index,
  }));
}

interface CapacityChange {
  readonly position: number;
  readonly from: number;
  readonly to: number;
  readonly time: number;
  readonly by: Person;
}

/** The capacities of the shelf positions, with the changes that associates made. */
export function createShelves() {
  const changes = new Map<string, CapacityChange[]>();
  const keyOf = (item: Item, store: Store) => `${store.number}/${item.itemNumber}`;
  const changesOf = (item: Item, store: Store) => changes.get(keyOf(item, store)) ?? [];

  /** An item that is also on display sells well, and has two positions on its shelf. */
  function positionsOf(item: Item, store: Store) {
    const first = item.places[0].position;
    const planned =
      item.places.length > 1 ? [item.shelfCapacity - item.casePack, item.casePack] : [item.shelfCapacity];
    return planned.map((capacity, index) => ({
      position: first + index,
      capacityCnt:
        changesOf(item, store).findLast(({ position }) => position === first + index)?.to ?? capacity,
    }));
  }

  return {
    changesOf,
    positionsOf,
    change: (item: Item, store: Store, change: CapacityChange) =>
      void changes.set(keyOf(item, store), [...changesOf(item, store), change]),
  };
}

export type Shelves = ReturnType<typeof createShelves>;
