import { findItem, findStore, IMPERSONATOR_GROUP, type Item, type Place } from '../../company';
import { type Desk, Refusal, SERVICES, type SignedRequest } from '../../desk';

/** Where the inventory services are reached from outside a store. */
export const IVX_GATEWAY = `${SERVICES}/ivx/cloud-ivx-gateway/v1`;

export interface Addresses {
  readonly external: string;
  /** Below "/internal". */
  readonly internal: string;
}

export const INVENTORY_ADDRESSES: Addresses = { external: IVX_GATEWAY, internal: '/inventory' };

type RouteArguments = Parameters<Desk['route']>;

/** Routes of a service that has one address outside the store network and another inside it. */
export const routesAt =
  (desk: Desk, { external, internal }: Addresses, admission?: RouteArguments[3]) =>
  (method: RouteArguments[0], path: string, handler: RouteArguments[2]) => {
    desk.route(method, external + path, handler, admission);
    desk.route(
      method,
      internal + path,
      request => {
        if (!request.internal) throw new Refusal(404, 'Only on a store network');
        return handler(request);
      },
      admission,
    );
  };

export function requireHeaders({ headers }: SignedRequest, ...names: string[]) {
  const missing = names.find(name => !headers[name]);
  if (missing) throw new Refusal(400, `The header ${missing} is missing`);
}

/** The store that a request names, if the caller may work in it. */
export function storeOf({ params, person }: SignedRequest, number: string | number = params.store ?? '') {
  const store = findStore(number);
  if (!store) throw new Refusal(404, 'No such store');
  const mayVisit = !person.store || person.groups.includes(IMPERSONATOR_GROUP);
  if (person.store !== store && !mayVisit) throw new Refusal(403, 'Not your store');
  return store;
}

export function itemOf(code: unknown) {
  const item = findItem(String(code));
  if (!item) throw new Refusal(404, 'No such item');
  return item;
}

export const aisleLocationOf = ({ zone, aisle }: Place) => `${zone}${aisle}`;

const fourDigits = (number: number) => String(number).padStart(4, '0');

/** Department, section and position. */
export const modLocationOf = ({ department }: Item, { section, position }: Place) =>
  `${department.number}-${fourDigits(section)}-${fourDigits(position)}`;
