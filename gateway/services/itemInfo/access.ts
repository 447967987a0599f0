/*
 * Sets up routes for the item services and gives their coded refusals one error body. A handler
 * receives the request with its store already resolved, and may throw a CodedRefusal to answer
 * with a code. The item lookups do so when nothing matches, so their callers need no check of
 * their own.
 */
import { type Item, items, type Store } from '../../company';
import { type Desk, Refusal, Reply, type SignedRequest } from '../../desk';
import { IVX_GATEWAY, requireHeaders, routesAt, storeOf } from '../shelf/inventoryGateway';

/** Discovery stands here, and each service under its name below. */
export const ITEM_SERVICES = { external: IVX_GATEWAY, internal: '/item-services' };

export const STORE = '/countries/:country/stores/:store';

/** A refusal that the item services name by a code. */
export class CodedRefusal extends Refusal {
  constructor(
    status: number,
    readonly code: string,
    message: string,
  ) {
    super(status, message);
  }
}

export const notFound = () => new CodedRefusal(404, 'SL300', 'No such item');
export const wrongInput = (message: string) => new CodedRefusal(400, 'UL100', message);

export function itemWhere(isIt: (item: Item) => boolean) {
  const item = items.find(isIt);
  if (!item) throw notFound();
  return item;
}

/**
 * Text that is no number becomes NaN, which equals no group number and so ends in the 404.
 */
export const itemOfGroup = (group: unknown) =>
  itemWhere(item => item.replenishmentGroupNumber === Number(group));

type Handler = (request: SignedRequest, store: Store) => unknown;

/** Routes below `prefix`, inside and outside the store network. Only outside must the app name itself. */
export function itemRoutes(desk: Desk, prefix = '') {
  const { external, internal } = ITEM_SERVICES;
  const route = routesAt(desk, { external: external + prefix, internal: internal + prefix }, 'bearer');

  return (method: Parameters<Desk['route']>[0], path: string, handler: Handler) =>
    route(method, path, request => {
      if (!request.internal) requireHeaders(request, 'kv_consumer.id', 'kv_sec.key_version');
      try {
        return handler(request, storeOf(request));
      } catch (error) {
        // A plain Refusal, such as one for the wrong store, goes on to the desk unchanged. The
        // handler is not awaited, so a rejected promise would not be caught here.
        if (!(error instanceof CodedRefusal)) throw error;
        return Reply.json(error.status, {
          error: { name: error.code, message: error.message, code: error.status },
        });
      }
    });
}

export type ItemRoute = ReturnType<typeof itemRoutes>;

/**
 * Takes the rounding noise off a difference: 0.3 - 0.1 gives 0.2 and not 0.19999999999999998.
 */
export const toHundredths = (value: number) => Number(value.toFixed(2));
