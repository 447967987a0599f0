/*
 * Collects reports of empty shelves in memory and answers whether ZRA orders for a department.
 * Each reported item is matched against the catalogue and its group, then stored with the person
 * and the time. The caller of addOuts receives the very array that the handler appends to, so it
 * sees later signals without asking again.
 */
import type { Item, Person, Store } from '../../company';
import type { Desk } from '../../desk';
import { requireHeaders } from '../shelf/inventoryGateway';
import { itemOfGroup, itemRoutes, STORE, wrongInput } from './access';
import { itemOf } from './lookups';
import { isManagedByZra } from './specialCases';

export interface Out {
  readonly item: Item;
  readonly store: Store;
  /** Such as "A3-2"; empty when the signal named no place. */
  readonly location: string;
  /**
   * Comes from the request's person, as the time comes from the desk's clock; neither is read from
   * the body.
   */
  readonly by: Person;
  readonly time: number;
}

/**
 * The shape a client is expected to send. It is only cast, hence the optional fields and the
 * careful access below.
 */
interface OutSignal {
  readonly items?: readonly {
    readonly item?: { readonly gtin?: string; readonly replenishmentGroupNumber?: number };
    readonly location?: Readonly<Record<'zoneName' | 'aisleNumber' | 'sectionNumber', string | null>>;
  }[];
}

/** Takes the signals of empty shelves, and tells whether ZRA orders for a department. Gives the signals, oldest first. */
export function addOuts(desk: Desk) {
  // Append to this array and don't replace it, or the caller would keep an outdated one.
  const outs: Out[] = [];

  itemRoutes(desk, '/sectionWork')('PUT', `/outs/api/v1${STORE}/items`, (request, store) => {
    requireHeaders(request, 'user-id', 'app-id');
    const { items } = (request.body ?? {}) as OutSignal;
    if (!Array.isArray(items) || items.length === 0) throw wrongInput('items is missing');
    for (const { item: named, location: at } of items as NonNullable<OutSignal['items']>) {
      const item = itemOf(named?.gtin);
      // A GTIN and a group that name different items are refused, even if each exists.
      if (item !== itemOfGroup(named?.replenishmentGroupNumber))
        throw wrongInput('The GTIN is not of this group');
      // The zone alone decides whether a place was named. The form is that of nameOf in the
      // shelves module.
      const location = at?.zoneName ? `${at.zoneName}${at.aisleNumber}-${at.sectionNumber}` : '';
      outs.push({ item, store, location, by: request.person, time: desk.clock.now() });
    }
    return { data: { registered: items.length } };
  });

  itemRoutes(desk, '/zra')('POST', '/zraconfig/aire/:country/:store/isZRADeptCat', ({ body }) => {
    const asked = (body as { departmentCategoryList?: { department?: unknown }[] } | undefined)
      ?.departmentCategoryList?.[0];
    // Only the first entry of the list is looked at. The answer is a bare boolean: false for
    // department 7, true for others.
    if (!asked?.department) throw wrongInput('departmentCategoryList is missing');
    return isManagedByZra(Number(asked.department));
  });

  return outs;
}
