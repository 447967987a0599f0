/*
 * Answers whether an item is still carried and which orders are on their way or planned. Both
 * routes rest on isOrdered, as does the in-transit quantity that the item lookup shows, so the
 * answers agree with each other. Dates are worked out from the clock at each request.
 */
import { moment } from '@velmora/dates';
import type { Item } from '../../company';
import type { Desk } from '../../desk';
import { type ItemRoute, itemWhere, STORE } from './access';
import { alertsOf } from './alerts';
import { specialCaseOf } from './specialCases';

/**
 * One of these alerts is enough to stop orders. DISCONTINUED_STILL_SHIPPING is left out on purpose
 * of the rule: such an item still counts as carried.
 */
const NOT_SHIPPED = ['RECALL', 'NON_SELLABLE', 'DELETED', 'DISCONTINUED_OUT', 'DC_OUT'];

function isOrdered(item: Item) {
  const { isNew, alerts = [] } = specialCaseOf(item);
  return !isNew && !alerts.some(alert => NOT_SHIPPED.includes(alert));
}

/** Every other item has a case on the truck. */
export const inTransitQtyOf = (item: Item) => (isOrdered(item) && item.itemNumber % 2 ? item.casePack : 0);

/**
 * Number turns a path text into a number for the strict comparison. Text that is no number becomes
 * NaN, which equals no item number.
 */
const itemOfNumber = (number: unknown) => itemWhere(({ itemNumber }) => itemNumber === Number(number));

export function addOrders(route: ItemRoute, { clock }: Desk) {
  route('GET', '/replenishment/api/v2/stores/:store/primeItemNumbers/:number', ({ params }) => {
    const item = itemOfNumber(params.number);
    return {
      data: {
        carryOption: isOrdered(item) ? 'CARRIED' : 'NOT_CARRIED',
        alerts: alertsOf(item, 'carry', clock.now()),
      },
    };
  });

  route('GET', `/orderplan/api/v2${STORE}/primeItemNumbers/:number`, ({ params, query }, store) => {
    const item = itemOfNumber(params.number);
    const alerts = query.showSupplyOut === 'true' ? alertsOf(item, 'orders', clock.now()) : [];
    // An item that is not ordered keeps the shape of the answer, with empty objects and an empty
    // list, and still reports its alerts.
    if (!isOrdered(item))
      return { data: { inTransitInfo: {}, nextArrivalInfo: {}, plannedOrdersInfo: [], alerts } };

    // Counts calendar days in the store's time zone, since near midnight the server may already
    // have another date.
    const day = (fromToday: number) =>
      moment.tz(clock.now(), store.timeZone).add(fromToday, 'days').format('YYYY-MM-DD');
    // Each order is placed three days before it arrives. With a case pack of 6, three cases
    // arriving in 10 days make a quantity of 18, ordered 7 days from now.
    const order = (orderType: string, arrivesIn: number, cases = 1, orderedBy: string | null = null) => ({
      orderType,
      orderedBy,
      qty: cases * item.casePack,
      orderDate: day(arrivesIn - 3),
      arrivalDate: day(arrivesIn),
    });
    const next = order('PLANNED_ORDER', 3, 2);
    return {
      data: {
        inTransitInfo: query.showInTransit === 'true' && inTransitQtyOf(item) ? order('IN_TRANSIT', 1) : {},
        nextArrivalInfo: next,
        plannedOrdersInfo: [next, order('PLANNED_ORDER', 7), order('SCHEDULED_ORDER', 10, 3, 'Grace N.')],
        alerts,
      },
    };
  });
}
