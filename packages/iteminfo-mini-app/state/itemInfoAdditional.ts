/*
 * Reduces an item answer to three identifiers and two quantities, each with a default, so that
 * readers need no null checks. The basic and inventory parts are merged before they are read, and
 * pricing is not used. A request or a reset restores the defaults, while a failure keeps the
 * values and changes the flags.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import { numberOf } from '@velmora/platform/http';
import type { Id, ItemFields, ItemRecord } from '../services/wireFormats';
import { plainValue, round } from '../utils/values';
import { actionTypes } from './actionTypes';
import { failed, LOADED, LOADING, type Lookup, withError, withSearch } from './lookup';

export const ItemInfoAdditionalTypes = actionTypes(
  'GET_ITEM_INFO_ADDITIONAL_REQUEST',
  'GET_ITEM_INFO_ADDITIONAL_SUCCESS',
  'GET_ITEM_INFO_ADDITIONAL_FAILURE',
  'RESET_ITEM_INFO_ADDITIONAL',
);
const Types = ItemInfoAdditionalTypes;

export const ItemInfoAdditionalActions = {
  fetchItemInfoAdditionalRequest: defineAction(Types.GET_ITEM_INFO_ADDITIONAL_REQUEST, withSearch),
  fetchItemInfoAdditionalSuccess: defineAction(
    Types.GET_ITEM_INFO_ADDITIONAL_SUCCESS,
    (itemInfoAdditionalResponse: ItemRecord) => ({ itemInfoAdditionalResponse }),
  ),
  fetchItemInfoAdditionalFailure: defineAction(Types.GET_ITEM_INFO_ADDITIONAL_FAILURE, withError),
  resetItemInfoAdditional: defineAction(Types.RESET_ITEM_INFO_ADDITIONAL),
};

/** The identifiers under which the other services know the item, and its quantities. */
export interface ItemInfoAdditional {
  readonly replenishGroupNumber: Id;
  readonly primeItemNumber: Id;
  readonly primeGtin14: Id;
  /**
   * Rounded to two decimals. Zero also stands for a quantity that is missing or unreadable, so it
   * means an empty stock only once `success` is set and the service sent the figure.
   */
  readonly onHandQty: number;
  readonly inTransitQty: number;
}

const toItemInfoAdditional = (fields: ItemFields): ItemInfoAdditional => ({
  replenishGroupNumber: plainValue(fields.replenishGroupNumber) ?? '',
  primeItemNumber: plainValue(fields.primeItemNumber) ?? '',
  primeGtin14: plainValue(fields.primeGtin14) ?? '',
  onHandQty: round(numberOf(fields.onHandQty) ?? 0, 2),
  inTransitQty: round(numberOf(fields.inTransitQty) ?? 0, 2),
});

/**
 * Mapping an empty record yields the defaults, so they are written down once, in the mapping.
 * `LOADING` makes the state read as loading even before the first request.
 */
const initialItemInfoAdditional = { ...toItemInfoAdditional({}), ...LOADING };

export function itemInfoAdditionalReducer(
  state = initialItemInfoAdditional,
  action: ActionOf<typeof ItemInfoAdditionalActions>,
): ItemInfoAdditional & Lookup {
  switch (action.type) {
    case Types.RESET_ITEM_INFO_ADDITIONAL:
    case Types.GET_ITEM_INFO_ADDITIONAL_REQUEST:
      return initialItemInfoAdditional;
    case Types.GET_ITEM_INFO_ADDITIONAL_SUCCESS: {
      const { basicInfo, inventory } = action.itemInfoAdditionalResponse;
      // Inventory wins over basic data for a field of the same name. The mapping picks its five
      // fields, so whatever else the service sends stays out of the state.
      return { ...LOADED, ...toItemInfoAdditional({ ...basicInfo, ...inventory }) };
    }
    case Types.GET_ITEM_INFO_ADDITIONAL_FAILURE:
      return failed(state, action.error);
    default:
      return state;
  }
}
