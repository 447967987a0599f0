/*
 * Serves stock figures and shelf places for an item in a store, and takes counts that correct the
 * stock. The inner `route` checks the headers and resolves item and store before a handler runs. A
 * posted count must find no earlier one in progress and pass `checkCount`; then it either changes
 * the stock at once or is put aside for a manager.
 */
import type { Company, Item, Place, Store } from '../company';
import { type Desk, Refusal, SERVICES, type SignedRequest } from '../desk';
import { toHundredths } from './itemInfo/access';
import { pictureOf } from './itemInfo/lookups';
import { nameOf, placesOf } from './itemInfo/shelves';
import { specialCaseOf, unitOf } from './itemInfo/specialCases';
import { itemOf, modLocationOf, requireHeaders, storeOf } from './shelf/inventoryGateway';

const STORE = `${SERVICES}/counts/orchestrator/v1/country/:country/store/:store`;

/** In dollars at retail. A count that changes the stock by more waits for a manager. */
const LARGEST_UNAPPROVED = 50;

type Count = Readonly<
  Record<'newOnHand' | 'originalOnHand' | 'onHandAdjustment' | 'financialQuantity', number>
> & {
  readonly createAuthor?: string;
};

function checkCount(count: Count, onHand: number) {
  const { createAuthor, newOnHand, originalOnHand, onHandAdjustment, financialQuantity } = count;
  if (!createAuthor || typeof newOnHand !== 'number' || newOnHand < 0)
    throw new Refusal(400, 'The count is incomplete');
  // Subtraction can leave a tail, as 0.3 - 0.1 gives 0.19999999999999998, so the difference goes
  // through `toHundredths` before the exact comparison. A missing original quantity makes it NaN,
  // which equals nothing and is refused here.
  if (onHandAdjustment !== toHundredths(newOnHand - originalOnHand) || financialQuantity !== newOnHand)
    throw new Refusal(400, 'The quantities do not add up');
  // Stops a count based on an old reading from overwriting a change made since.
  if (originalOnHand !== onHand) throw new Refusal(412, 'The stock has changed since it was read');
}

/** The counts orchestrator. */
export function addCounts(desk: Desk, { stock, counts }: Company) {
  function route(
    method: 'GET' | 'POST',
    path: string,
    handler: (item: Item, store: Store, request: SignedRequest) => unknown,
  ) {
    // Paths without a `:gtin` part, such as the backroom status, must carry it in the query.
    desk.route(method, STORE + path, request => {
      requireHeaders(request, 'kv_svc.name', 'kv_svc.env');
      return handler(itemOf(request.params.gtin ?? request.query.gtin), storeOf(request), request);
    });
  }

  function statusOf(item: Item, store: Store) {
    // A count waiting for a manager takes precedence over the item's special case.
    if (counts.waitingFor(item, store)) return 'PENDING_MANAGER_APPROVAL';
    return specialCaseOf(item).isCountProcessing ? 'PENDING_COUNT_UPDATE' : 'NO_PENDING_COUNT_UPDATE';
  }

  route('GET', '/gtin/:gtin', (item, store) => {
    const { onHand, salesFloor, backroom } = stock.of(item, store);
    // The first place is reported as the sales floor location and the rest as features; an item
    // without places gets two empty lists.
    const group = (place: Place) => ({
      zoneAisleSection: nameOf(place),
      modularLocations: [modLocationOf(item, place)],
    });
    return {
      description: item.name,
      department: item.department.number,
      replenishmentGroupNumber: item.replenishmentGroupNumber,
      onHand,
      backroomQuantity: backroom,
      salesFloorQuantity: toHundredths(salesFloor),
      baseRetailUomCode: unitOf(item),
      salesFloorLocations: placesOf(item).slice(0, 1).map(group),
      featureLocations: placesOf(item).slice(1).map(group),
    };
  });

  route('GET', '/gtin/:gtin/image-url', (item, _store, request) => pictureOf(item, request));

  route('GET', '/gtin/:gtin/execution-status', (item, store) => ({ status: statusOf(item, store) }));

  route('GET', '/replenishment-group/:group/backroom-status', (item, _store, { params }) => {
    if (Number(params.group) !== item.replenishmentGroupNumber)
      throw new Refusal(400, 'The GTIN is not of this group');
    const { backroomApp } = specialCaseOf(item);
    return { actionRequired: backroomApp ? 'BACKROOM_COUNT' : 'NO_BACKROOM_COUNT', backroomApp };
  });

  route('POST', '/gtin/:gtin/adjustment-count', (item, store, { body, person }) => {
    // This comes before the body is checked, so a blocked item answers 409 even to a faulty count.
    if (statusOf(item, store) !== 'NO_PENDING_COUNT_UPDATE')
      throw new Refusal(409, 'An earlier count is in progress');
    const count = (body ?? {}) as Count;
    checkCount(count, stock.of(item, store).onHand);

    // The size of the change matters, not its direction: 13 fewer at $4 is 52 and waits, while
    // exactly 50 is applied directly.
    if (Math.abs(count.onHandAdjustment) * item.price > LARGEST_UNAPPROVED)
      counts.add({ item, store, countedBy: person, newOnHand: count.newOnHand });
    else stock.set(item, store, count.newOnHand, person);
    return { status: statusOf(item, store) };
  });
}
