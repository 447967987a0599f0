/*
 * Serves a store's list of out-of-stock exceptions and records how each was worked. The list is
 * fixed when the module loads; what changes is the saved results and the stock counts. A request
 * passes the header and store checks in `admitted`, then reads or adds to `state.results`, and the
 * newest result for an item in a store decides its status. Saving a result also moves the on-hand
 * count, so later answers show both.
 */
import {
  between,
  type Company,
  type Department,
  findItem,
  type Item,
  items,
  nth,
  pictureUrl,
  type Store,
} from '../../company';
import { type Desk, Refusal, type SignedRequest } from '../../desk';
import {
  aisleLocationOf,
  IVX_GATEWAY,
  itemOf,
  modLocationOf,
  requireHeaders,
  routesAt,
  storeOf,
} from './inventoryGateway';

const ADDRESSES = {
  external: `${IVX_GATEWAY}/exceptions/exceptionwork/api/v1`,
  internal: '/exceptionwork/api/v1',
};
/**
 * `storeOf` reads `:store` from this path; the handlers here do not look at `:country`.
 */
const STORE = '/countries/:country/stores/:store';
const DAY = 86_400_000;

/** By department number: how many of its first items are an exception. */
const EXCEPTION_COUNTS = [
  [92, 3],
  [95, 7],
  [90, 4],
  [13, 3],
  [19, 2],
] as const;

/**
 * Keeps the order of `items`, so the slices and the `[0]` below pick the same items on every
 * start.
 */
const itemsIn = (number: number) => items.filter(({ department }) => department.number === number);

/** The items that wait to be worked in every store. */
export const exceptionItems = EXCEPTION_COUNTS.flatMap(([number, count]) => itemsIn(number).slice(0, count));

/** A delivery closed this one before anybody worked it. */
const CLOSED_BY_ORDERING = itemsIn(90)[0];
/** Its items come without picture and figures, which the app has to ask for. */
const DEPARTMENT_WITHOUT_DETAILS = 13;

/**
 * The body of the save as the app sends it, only cast and not validated, hence every field is
 * optional. The handler checks the status and the group number; the scans are stored as they came.
 */
interface WorkedException {
  readonly item?: { readonly replenishGroupNumber?: number };
  readonly exceptionWorkStatus?: { readonly itemStatus?: string; readonly [field: string]: unknown };
  readonly scannedItems?: readonly string[];
  readonly scannedGtins?: readonly string[];
}

/**
 * `onHandBefore` is the count to restore if the item turns up after an out signal.
 */
interface Result {
  readonly item: Item;
  readonly store: Store;
  readonly userId?: string;
  readonly record: WorkedException;
  readonly onHandBefore: number;
}

export function addExceptions(desk: Desk, { stock }: Company) {
  /** `results` is all that was saved, oldest first. `isCutOff` turns the tool off for the day. */
  const state = { results: [] as Result[], isCutOff: false };
  const route = routesAt(desk, ADDRESSES, 'bearer');

  // Results are appended, so the search runs from the end to find the latest one. Items and stores
  // are compared by identity, which works because both come from the company's own lists.
  const resultOf = (item: Item, store: Store) =>
    state.results.findLast(result => result.item === item && result.store === store);
  const statusOf = (item: Item, store: Store) =>
    resultOf(item, store)?.record.exceptionWorkStatus?.itemStatus ?? null;
  const daysAgo = (days: number) => new Date(desk.clock.now() - days * DAY).toISOString();

  // Checks the headers before the store, so a request that lacks one gets 400 whatever store it
  // names.
  function admitted(request: SignedRequest) {
    requireHeaders(
      request,
      'kv_consumer.id',
      'kv_qos.correlation_id',
      'kv_sec.key_version',
      'sourceclient',
      'app-id',
    );
    return storeOf(request);
  }

  const detailsOf = (item: Item, store: Store, origin: string) => ({
    onHandQuantity: stock.of(item, store).onHand,
    lastSaleDate: daysAgo(between(2, 9, 'last sale', item.itemNumber)).slice(0, 10),
    retailPrice: item.price.toFixed(2),
    signingDescription: `${item.name}, ${item.size}`,
    imageUrl: pictureUrl(origin, item),
  });

  function exceptionOf(item: Item, store: Store, origin: string) {
    const [shelf, ...displays] = item.places;
    // Takes out the two fields that the list gives under other names, `itemDesc` and
    // `numberOnHand`; the rest is spread in unchanged.
    const { onHandQuantity, signingDescription, ...details } = detailsOf(item, store, origin);
    return {
      replenishGroupNumber: item.replenishmentGroupNumber,
      primeItemNumber: item.itemNumber,
      departmentNumber: item.department.number,
      upc: item.upc,
      primeGtin: item.gtin,
      name: item.name.toUpperCase(),
      aisleLocation: aisleLocationOf(shelf),
      modLocation: modLocationOf(item, shelf),
      otherLocations: displays.map(place => modLocationOf(item, place)),
      itemStatus: statusOf(item, store),
      terminationReason: item === CLOSED_BY_ORDERING ? 'RECEIVED_AND_STOCKED' : null,
      lastOutSource: nth(['Nil-picked', null], item.itemNumber),
      lastOutDate: daysAgo(1),
      unitPrice: item.price.toFixed(2),
      capacity: item.shelfCapacity,
      ...(item.department.number !== DEPARTMENT_WITHOUT_DETAILS && {
        ...details,
        itemDesc: signingDescription,
        numberOnHand: onHandQuantity,
      }),
    };
  }

  // Route parameters are strings, hence the `Number`. A department without exceptions, or text
  // that is no number, gives an empty list and not a refusal.
  const exceptionsIn = (number: unknown) =>
    exceptionItems.filter(({ department }) => department.number === Number(number));
  // Either status counts as solved, `out` as much as `in_stock`. The item closed by ordering
  // counts in every store without a saved result.
  const solvedOf = (list: readonly Item[], store: Store) =>
    list.filter(item => item === CLOSED_BY_ORDERING || statusOf(item, store)).length;

  route('GET', `${STORE}/storesummary`, request => {
    const store = admitted(request);
    const summaryOf = ({ number, name }: Department) => ({
      id: `${store.number}-${number}`,
      departmentNumber: number,
      name: name.toUpperCase(),
      numberProblems: exceptionsIn(number).length,
      numberSolved: solvedOf(exceptionsIn(number), store),
    });
    // The set removes repeats by identity and keeps the order of first appearance, so departments
    // come in the order of `EXCEPTION_COUNTS`.
    return {
      departments: [...new Set(exceptionItems.map(item => item.department))].map(summaryOf),
      summary: {
        isCutOff: state.isCutOff,
        totalProblems: exceptionItems.length,
        totalSolved: solvedOf(exceptionItems, store),
      },
    };
  });

  route('GET', `${STORE}/departments/:department/enricheditems`, request => {
    const store = admitted(request);
    return {
      items: exceptionsIn(request.params.department).map(item => exceptionOf(item, store, request.origin)),
    };
  });

  // Supplies what `exceptionOf` leaves out for department 13.
  route('GET', `${STORE}/item/:number/info`, request =>
    detailsOf(itemOf(request.params.number), admitted(request), request.origin),
  );

  route(
    'GET',
    `${STORE}/departmentNumber/:department/:kind/:code/exceptionWorkRepl/:group/aisleLocation/:aisle`,
    request => {
      // Called for its checks alone; the answer does not depend on the store.
      admitted(request);
      const { kind, code = '', group } = request.params;
      if (kind !== 'scannedItem' && kind !== 'scannedUPC') throw new Refusal(400, 'No such kind of scan');
      const item = findItem(code);
      // Whatever the store does not sell is wrong here, and has no place to go back to.
      if (!item) return { replGroup: null, isPlug: false };
      const [shelf] = item.places;
      // Only a scanned UPC can be a plug: with group 5 in the path, a UPC from group 7 gives true,
      // while the same item sent as `scannedItem` gives false.
      return {
        replGroup: item.replenishmentGroupNumber,
        isPlug: kind === 'scannedUPC' && item.replenishmentGroupNumber !== Number(group),
        aisleLocation: aisleLocationOf(shelf),
        modLocation: modLocationOf(item, shelf),
        upc: item.upc,
      };
    },
  );

  route('PUT', `${STORE}/departments/:department/item`, request => {
    const store = admitted(request);
    requireHeaders(request, 'user-id');
    const record = (request.body ?? {}) as WorkedException;
    const status = record.exceptionWorkStatus?.itemStatus;
    if (status !== 'in_stock' && status !== 'out')
      throw new Refusal(400, 'itemStatus must be in_stock or out');
    // Searches only the exceptions of the department in the path, so a group number from another
    // department, or none at all, ends in 404.
    const item = exceptionsIn(request.params.department).find(
      one => one.replenishmentGroupNumber === record.item?.replenishGroupNumber,
    );
    if (!item) throw new Refusal(404, 'No such exception');

    // An out signal takes the on-hand count to zero; finding the item after all gives it back.
    const { onHand } = stock.of(item, store);
    // A count of zero may come from an earlier out, so the figure saved then is carried on. From 8
    // on hand, the first out saves 8 and sets 0; a second finds 0 and saves 8 again; `in_stock`
    // then sets 8.
    const onHandBefore = onHand || (resultOf(item, store)?.onHandBefore ?? 0);
    const wanted = status === 'out' ? 0 : onHandBefore;
    if (wanted !== onHand) stock.set(item, store, wanted, request.person);

    // Must come before `exceptionOf`, which reads the new status from `state.results` for the
    // answer.
    state.results.push({ item, store, userId: request.headers['user-id'], record, onHandBefore });
    return exceptionOf(item, store, request.origin);
  });

  // The handlers read this same object on each request, so setting `isCutOff` on it shows in the
  // next summary.
  return state;
}
