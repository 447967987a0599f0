/*
 * Keeps two independent lookups, an item's details and its image, side by side in one flat state.
 * Each half moves from fetching to success or failure, or back to blank. Each change lays that
 * half's blank constant over the state before setting new values, so nothing lingers from the step
 * before and the other half stays untouched.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import type { CountsItem } from '../services/records';

export const { types: ItemInfoTypes, creators: ItemInfoActions } = defineActions(
  'countsComponent/itemInfo/',
  {
    /** A refresh leaves the item on show until its answer comes. */
    itemInfoRequest: (gtin: string, isRefresh = false) => ({ gtin, isRefresh }),
    itemInfoSuccess: (response: CountsItem) => ({ response }),
    itemInfoFailure: (error: string) => ({ error }),
    itemInfoClear: noFields,
    imageInfoRequest: (gtin: string) => ({ gtin }),
    imageInfoSuccess: (response: string) => ({ response }),
    imageInfoFailure: (error: string) => ({ error }),
    imageInfoClear: noFields,
  },
);

/**
 * Spread before the changed fields, so at most one of the three flags is true after any action.
 */
const NO_ITEM = {
  itemInfoFetching: false,
  itemInfoFetchSuccess: false,
  itemInfoFetchError: false,
  itemInfoFetchErrorMsg: '',
  itemInfoResponse: null as CountsItem | null,
};

const NO_IMAGE = {
  imageInfoFetching: false,
  imageInfoFetchSuccess: false,
  imageInfoFetchError: false,
  imageInfoFetchErrorMsg: '',
  imageInfoResponse: '',
};

const INITIAL_STATE = { ...NO_ITEM, ...NO_IMAGE };

export function ItemInfoReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof ItemInfoActions>,
): typeof INITIAL_STATE {
  switch (action.type) {
    case ItemInfoTypes.ITEM_INFO_REQUEST:
      // A refresh returns the very same state, so after a success itemInfoFetching stays false.
      // The request workflow reads that flag to decide whether a failure may replace the item.
      return action.isRefresh ? state : { ...state, ...NO_ITEM, itemInfoFetching: true };
    case ItemInfoTypes.ITEM_INFO_SUCCESS:
      return { ...state, ...NO_ITEM, itemInfoFetchSuccess: true, itemInfoResponse: action.response };
    case ItemInfoTypes.ITEM_INFO_FAILURE:
      // The blank half also drops any earlier item, so an error never stands beside old details.
      return { ...state, ...NO_ITEM, itemInfoFetchError: true, itemInfoFetchErrorMsg: action.error };
    case ItemInfoTypes.ITEM_INFO_CLEAR:
      return { ...state, ...NO_ITEM };
    case ItemInfoTypes.IMAGE_INFO_REQUEST:
      return { ...state, ...NO_IMAGE, imageInfoFetching: true };
    case ItemInfoTypes.IMAGE_INFO_SUCCESS:
      return { ...state, ...NO_IMAGE, imageInfoFetchSuccess: true, imageInfoResponse: action.response };
    case ItemInfoTypes.IMAGE_INFO_FAILURE:
      return { ...state, ...NO_IMAGE, imageInfoFetchError: true, imageInfoFetchErrorMsg: action.error };
    case ItemInfoTypes.IMAGE_INFO_CLEAR:
      return { ...state, ...NO_IMAGE };
    default:
      return state;
  }
}
