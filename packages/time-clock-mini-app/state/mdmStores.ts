/*
 * Keeps the latest search for nearby stores in the `mdmStoresData` slice, from create to success
 * or failure. Each of these steps starts from the initial state, so stores and an error are never
 * held together. Selectors answer idle and null before the slice has entered the store.
 */
import { type ActionOf, defineActions } from '@velmora/global-store';
import type { NearbyStores, NearbyStoresRequest } from '../services/punchFormats';
import { Status } from '../shared/enums';
import { fieldSelectors } from './fieldSelectors';

/** The last search for the stores near the device. */
interface NearByStoresState {
  readonly storesData: NearbyStores | null;
  readonly mdmStatus: Status;
  readonly mdmError: string | null;
}

const INITIAL_STATE: NearByStoresState = { storesData: null, mdmStatus: Status.idle, mdmError: null };

export const { types: GetNearByStoresTypes, creators: GetNearByStoresActions } = defineActions(
  'timeClock/mdm/',
  {
    // The search terms are not stored: the reducer uses only the type of this action.
    createGetNearByStoresReq: (payload: NearbyStoresRequest) => ({ payload }),
    getNearByStoresReqSuccess: (storesData: NearbyStores) => ({ storesData }),
    getNearByStoresReqFailure: (mdmError: string) => ({ mdmError }),
  },
);

export function GetNearByStoresReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof GetNearByStoresActions>,
): NearByStoresState {
  switch (action.type) {
    case GetNearByStoresTypes.CREATE_GET_NEAR_BY_STORES_REQ:
      // The stores found earlier go at once, so readers must cope with null while loading.
      return { ...INITIAL_STATE, mdmStatus: Status.loading };
    case GetNearByStoresTypes.GET_NEAR_BY_STORES_REQ_SUCCESS:
      return { ...INITIAL_STATE, mdmStatus: Status.succeeded, storesData: action.storesData };
    case GetNearByStoresTypes.GET_NEAR_BY_STORES_REQ_FAILURE:
      // No earlier stores are kept as a fallback after a failure.
      return { ...INITIAL_STATE, mdmStatus: Status.failed, mdmError: action.mdmError };
    default:
      return state;
  }
}

const field = fieldSelectors('mdmStoresData', INITIAL_STATE);

export const MdmSelectors = {
  getMDMData: field('storesData'),
  getMDMApiStatus: field('mdmStatus'),
  getMDMApiError: field('mdmError'),
};
