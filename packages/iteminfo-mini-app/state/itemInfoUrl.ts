/*
 * Tracks the lookup of the item's page on the shopping site. It starts idle, with `isLoading`
 * false until a request, and keeps a plain boolean `error` with the details beside it in
 * `errorData`. Each handled action builds its result from the initial state, so nothing of an
 * earlier answer survives. A success action can still end as an error, when the answer has an
 * unusable shape.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { SeError } from '@velmora/platform/http';
import { isRecord, textOf } from '@velmora/platform/http';
import type { Id } from '../services/wireFormats';
import { actionTypes } from './actionTypes';
import type { User } from './lookup';

export const ItemInfoUrlTypes = actionTypes(
  'GET_ITEM_INFO_URL_REQUEST',
  'GET_ITEM_INFO_URL_SUCCESS',
  'GET_ITEM_INFO_URL_FAILURE',
  'RESET_ITEM_INFO_URL',
);
const Types = ItemInfoUrlTypes;

export const ItemInfoUrlActions = {
  fetchItemInfoUrlRequest: defineAction(Types.GET_ITEM_INFO_URL_REQUEST, (gtin14: Id, user: User) => ({
    gtin14,
    user,
  })),
  fetchItemInfoUrlSuccess: defineAction(Types.GET_ITEM_INFO_URL_SUCCESS, (itemInfoUrlResponse: unknown) => ({
    itemInfoUrlResponse,
  })),
  fetchItemInfoUrlFailure: defineAction(Types.GET_ITEM_INFO_URL_FAILURE, (error?: SeError) => ({ error })),
  resetItemInfoUrl: defineAction(Types.RESET_ITEM_INFO_URL),
};

/** Where the item stands on the shopping site. */
export interface ItemInfoUrl {
  readonly korvaniCanonicalUrl: string;
  readonly productId: string;
  readonly success: boolean;
  readonly isLoading: boolean;
  readonly error: boolean;
  /**
   * Either an error object or a plain text, so check which one it is before reading fields from
   * it.
   */
  readonly errorData?: SeError | string;
}

const initial: ItemInfoUrl = {
  korvaniCanonicalUrl: '',
  productId: '',
  success: false,
  isLoading: false,
  error: false,
};

export function itemInfoUrlReducer(
  state = initial,
  action: ActionOf<typeof ItemInfoUrlActions>,
): ItemInfoUrl {
  switch (action.type) {
    case Types.RESET_ITEM_INFO_URL:
      return initial;
    case Types.GET_ITEM_INFO_URL_REQUEST:
      return { ...initial, isLoading: true };
    case Types.GET_ITEM_INFO_URL_SUCCESS: {
      const page = action.itemInfoUrlResponse;
      // Null passes as a good answer and leaves both texts empty. A text, such as a web page sent
      // in place of data, ends here as an error.
      if (page !== null && !isRecord(page))
        return { ...initial, error: true, errorData: 'Unexpected server response type' };
      // The page is spread before the named fields, so a `success` or `error` of its own cannot
      // overwrite the flags set below. Its other fields are carried into the state as they came.
      return {
        ...initial,
        ...page,
        korvaniCanonicalUrl: textOf(page?.korvaniCanonicalUrl) ?? '',
        productId: textOf(page?.productId) ?? '',
        isLoading: false,
        error: false,
        errorData: undefined,
        success: true,
      };
    }
    case Types.GET_ITEM_INFO_URL_FAILURE:
      return { ...initial, error: true, errorData: action.error ?? 'Unexpected server error' };
    default:
      return state;
  }
}
