/*
 * Collects the item's history page by page into one list of days. A request clears the flags but
 * keeps the days already loaded, a success appends its page after them, and a reset empties the
 * list. The history of another item therefore needs a reset first, or its days join those of the
 * item before.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { HistoryEvent, HistoryPage, Id } from '../services/wireFormats';
import { recordsOf } from '../utils/values';
import { actionTypes } from './actionTypes';
import { failed, LOADED, LOADING, type Lookup, type User, withError } from './lookup';

export const ItemHistoryTypes = actionTypes(
  'GET_ITEM_HISTORY_REQUEST',
  'GET_ITEM_HISTORY_SUCCESS',
  'GET_ITEM_HISTORY_FAILURE',
  'RESET_ITEM_HISTORY',
);
const Types = ItemHistoryTypes;

export const ItemHistoryActions = {
  fetchItemHistoryRequest: defineAction(
    Types.GET_ITEM_HISTORY_REQUEST,
    (replId: Id, user: User, dayOffset: number, dayLimit: number, storeTimeZone: string | null) => ({
      replId,
      user,
      dayOffset,
      dayLimit,
      storeTimeZone,
    }),
  ),
  fetchItemHistorySuccess: defineAction(
    Types.GET_ITEM_HISTORY_SUCCESS,
    (itemHistoryResponse: HistoryPage) => ({
      itemHistoryResponse,
    }),
  ),
  fetchItemHistoryFailure: defineAction(Types.GET_ITEM_HISTORY_FAILURE, withError),
  resetItemHistory: defineAction(Types.RESET_ITEM_HISTORY),
};

export interface HistoryDay {
  /** The day, as "YYYY-MM-DD". */
  readonly title: string;
  readonly data: readonly HistoryEvent[];
}

export interface ItemHistoryState extends Lookup {
  /**
   * Days stand in the order in which their pages came. Pages are not merged, so a day split over
   * two pages has two entries.
   */
  readonly data: readonly HistoryDay[];
  /** The last page held no day at all. */
  readonly noHistory: boolean;
}

const initialItemHistory: ItemHistoryState = { ...LOADING, data: [], noHistory: false };

export function itemHistoryReducer(
  state = initialItemHistory,
  action: ActionOf<typeof ItemHistoryActions>,
): ItemHistoryState {
  switch (action.type) {
    case Types.RESET_ITEM_HISTORY:
      return initialItemHistory;
    case Types.GET_ITEM_HISTORY_REQUEST:
      return { ...initialItemHistory, data: state.data };
    case Types.GET_ITEM_HISTORY_SUCCESS: {
      // The page is keyed by day: { "2027-03-02": [a, b], "2027-03-01": [c] } becomes two entries,
      // in that order.
      const days = Object.entries(action.itemHistoryResponse).map(([title, events]) => ({
        title,
        data: recordsOf(events),
      }));
      // `noHistory` looks at this page alone: an empty page after ten loaded days sets it, while
      // `data` keeps the ten.
      return { ...LOADED, data: [...state.data, ...days], noHistory: days.length === 0 };
    }
    case Types.GET_ITEM_HISTORY_FAILURE:
      return failed({ ...state, noHistory: false }, action.error);
    default:
      return state;
  }
}
