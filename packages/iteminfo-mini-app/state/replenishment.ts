/*
 * Turns an item's order plan into the rows of a table. `pivotTableData` decides which orders get a
 * row and `toRow` writes the cells, while the reducer swaps the rows on a success, so a request or
 * a failure leaves the former table standing. Whether the order statuses are visible is a separate
 * switch that loading does not touch, but a reset turns it off.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { SeError } from '@velmora/platform/http';
import { textOf } from '@velmora/platform/http';
import { TEXTS } from '../constants/texts';
import type { Id, OrderPlan, OrderRecord } from '../services/wireFormats';
import { DateUtils } from '../utils/DateUtils';
import { isObjectEmpty, recordsOf } from '../utils/values';
import { actionTypes } from './actionTypes';
import { withError } from './lookup';

export const ReplenishmentTypes = actionTypes(
  'GET_ITEM_REPLENISHMENT_REQUEST',
  'GET_ITEM_REPLENISHMENT_SUCCESS',
  'GET_ITEM_REPLENISHMENT_FAILURE',
  'RESET_REPLENISHMENT',
  'TOGGLE_ORDER_STATUSES',
);
const Types = ReplenishmentTypes;

export const ReplenishmentActions = {
  fetchItemReplenishmentRequest: defineAction(
    Types.GET_ITEM_REPLENISHMENT_REQUEST,
    (storeNumber: string, countryCode: string, primeItemNumber: Id, onHandQty: number) => ({
      storeNumber,
      countryCode,
      primeItemNumber,
      onHandQty,
    }),
  ),
  fetchItemReplenishmentSuccess: defineAction(
    Types.GET_ITEM_REPLENISHMENT_SUCCESS,
    (itemReplenishment: { readonly data: OrderPlan }) => ({ itemReplenishment }),
  ),
  fetchItemReplenishmentFailure: defineAction(Types.GET_ITEM_REPLENISHMENT_FAILURE, withError),
  resetReplenishment: defineAction(Types.RESET_REPLENISHMENT),
  toggleOrderStatusesVisibility: defineAction(Types.TOGGLE_ORDER_STATUSES, (visibility: boolean) => ({
    visibility,
  })),
};

/** A row of the table, cell by cell. */
export type ReplenishmentOrder = readonly [
  ordered: string,
  qty: string,
  status: string,
  arrivalDate: string,
  closeOrder: string,
];

export interface ReplenishmentData {
  readonly tableHead: readonly string[];
  /** An empty entry takes no row. */
  readonly tableData: readonly (ReplenishmentOrder | readonly [] | null | undefined)[];
}

export interface ReplenishmentState {
  readonly data: ReplenishmentData;
  readonly isLoading: boolean;
  readonly error: boolean;
  readonly success: boolean;
  /**
   * Null unless the last request failed. The request clears it, and a success relies on that.
   */
  readonly errorData: SeError | null;
  readonly orderStatusesVisible: boolean;
}

/**
 * These names double as keys of `TEXTS`, so a new type needs a text under the same name.
 */
const ORDER_TYPES = [
  'IN_TRANSIT',
  'NEXT_ARRIVAL',
  'PLANNED_ORDER',
  'SCHEDULED_ORDER',
  'PENDING_ORDER',
  'ON_ORDER',
] as const;

function toRow({ orderDate, orderedBy, qty, orderType, arrivalDate }: OrderRecord): ReplenishmentOrder {
  // Narrows the service's text to a known key. An unknown type gives undefined, and the status
  // cell is then empty.
  const type = ORDER_TYPES.find(known => known === orderType);
  const isScheduled = type === 'SCHEDULED_ORDER';
  // The cells follow the order of the table head. A scheduled order by Ana for 6, without an order
  // date, gives "Date: \nBy: Ana", "6", "Pending", "-" and "close"; for other orders the last cell
  // is empty.
  return [
    `Date: ${DateUtils.salesDateFormat(orderDate)}\nBy: ${orderedBy ?? 'System'}`,
    textOf(qty) ?? '',
    type ? TEXTS[type] : '',
    isScheduled ? '-' : DateUtils.salesDateFormat(arrivalDate),
    isScheduled ? 'close' : '',
  ];
}

/**
 * Returns a list of one order or none, so the caller can spread it. Null, undefined and an empty
 * object all lead to no row.
 */
const present = (order: OrderRecord | null | undefined) => (order && !isObjectEmpty(order) ? [order] : []);

/**
 * Rows run from what is in transit, over the next arrival, to the remaining planned orders. The
 * type of the next arrival is set after the spread, so it replaces the one that the order came
 * with, such as "PLANNED_ORDER".
 */
export const pivotTableData = ({ inTransitInfo, nextArrivalInfo, plannedOrdersInfo }: OrderPlan) =>
  [
    ...present(inTransitInfo),
    ...present(nextArrivalInfo).map(order => ({ ...order, orderType: 'NEXT_ARRIVAL' })),
    // The first planned order is the next arrival.
    ...recordsOf(plannedOrdersInfo).slice(1),
  ].map(toRow);

/**
 * The head has five entries to match the five cells of a row; the blank one stands above the close
 * cell.
 */
const initialReplenishmentTableData: ReplenishmentState = {
  data: { tableHead: ['Ordered', 'Qty', 'Status', 'ETA', ' '], tableData: [] },
  isLoading: false,
  error: false,
  success: false,
  errorData: null,
  orderStatusesVisible: false,
};

export function replenishmentReducer(
  state = initialReplenishmentTableData,
  action: ActionOf<typeof ReplenishmentActions>,
): ReplenishmentState {
  switch (action.type) {
    case Types.RESET_REPLENISHMENT:
      // Unlike the initial state, a reset one counts as loading, so the emptied table is not taken
      // for an item without orders.
      return { ...initialReplenishmentTableData, isLoading: true };
    case Types.GET_ITEM_REPLENISHMENT_REQUEST:
      return { ...state, isLoading: true, error: false, success: false, errorData: null };
    case Types.GET_ITEM_REPLENISHMENT_FAILURE:
      return { ...state, isLoading: false, error: true, success: false, errorData: action.error };
    case Types.GET_ITEM_REPLENISHMENT_SUCCESS: {
      // Spreading the current data keeps the head, since the answer brings rows alone.
      const data = { ...state.data, tableData: pivotTableData(action.itemReplenishment.data) };
      return { ...state, data, isLoading: false, error: false, success: true };
    }
    case Types.TOGGLE_ORDER_STATUSES:
      return { ...state, orderStatusesVisible: action.visibility };
    default:
      return state;
  }
}
