/*
 * Tracks the lookup of the item's main picture and keeps a single address from the answer. A
 * request or a reset clears the address at once, so the picture of one item does not stand beside
 * the data of the next. A failure keeps the current state apart from the loading and error flags.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import { textOf } from '@velmora/platform/http';
import type { ItemRecord } from '../services/wireFormats';
import { actionTypes } from './actionTypes';
import { failed, LOADED, LOADING, type Lookup, withError, withSearch } from './lookup';

export const ItemInfoImageTypes = actionTypes(
  'GET_ITEM_INFO_IMAGE_REQUEST',
  'GET_ITEM_INFO_IMAGE_SUCCESS',
  'GET_ITEM_INFO_IMAGE_FAILURE',
  'RESET_ITEM_INFO_IMAGE',
);
const Types = ItemInfoImageTypes;

export const ItemInfoImageActions = {
  fetchItemInfoImageRequest: defineAction(Types.GET_ITEM_INFO_IMAGE_REQUEST, withSearch),
  fetchItemInfoImageSuccess: defineAction(
    Types.GET_ITEM_INFO_IMAGE_SUCCESS,
    (itemInfoImageResponse: ItemRecord) => ({
      itemInfoImageResponse,
    }),
  ),
  fetchItemInfoImageFailure: defineAction(Types.GET_ITEM_INFO_IMAGE_FAILURE, withError),
  resetItemInfoImage: defineAction(Types.RESET_ITEM_INFO_IMAGE),
};

export interface ItemInfoImage extends Lookup {
  /**
   * Empty while loading as well as after an answer that names no picture; `success` tells the two
   * apart.
   */
  readonly primaryProductImageURL: string;
}

const initialItemInfoImage: ItemInfoImage = { ...LOADING, primaryProductImageURL: '' };

export function itemInfoImageReducer(
  state = initialItemInfoImage,
  action: ActionOf<typeof ItemInfoImageActions>,
): ItemInfoImage {
  switch (action.type) {
    case Types.RESET_ITEM_INFO_IMAGE:
    case Types.GET_ITEM_INFO_IMAGE_REQUEST:
      return initialItemInfoImage;
    case Types.GET_ITEM_INFO_IMAGE_SUCCESS: {
      const url = textOf(action.itemInfoImageResponse.basicInfo?.primaryProductImageURL);
      // An answer without a picture, or without its basic part, still counts as a success, not as
      // an error.
      return { ...LOADED, primaryProductImageURL: url ?? '' };
    }
    case Types.GET_ITEM_INFO_IMAGE_FAILURE:
      return failed(state, action.error);
    default:
      return state;
  }
}
