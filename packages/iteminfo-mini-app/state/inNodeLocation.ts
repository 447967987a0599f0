/*
 * Holds the place behind a scanned aisle label, during and after its lookup. The request carries a
 * `legacyId` and the user, and puts the state back to its start; the `locationName` of the answer
 * is then split by patterns into zone, aisle and section.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import { textOf } from '@velmora/platform/http';
import type { InNodeLocationAnswer } from '../services/wireFormats';
import { actionTypes } from './actionTypes';
import { failed, LOADED, LOADING, type Lookup, type User, withError } from './lookup';

export const InNodeLocationTypes = actionTypes(
  'GET_IN_NODE_LOCATION_REQUEST',
  'GET_IN_NODE_LOCATION_SUCCESS',
  'GET_IN_NODE_LOCATION_FAILURE',
);
const Types = InNodeLocationTypes;

export const InNodeLocationActions = {
  fetchInNodeLocationRequest: defineAction(
    Types.GET_IN_NODE_LOCATION_REQUEST,
    (legacyId: string, user: User) => ({
      legacyId,
      user,
    }),
  ),
  fetchInNodeLocationSuccess: defineAction(
    Types.GET_IN_NODE_LOCATION_SUCCESS,
    (inNodeLocationDetails: InNodeLocationAnswer) => ({ inNodeLocationDetails }),
  ),
  fetchInNodeLocationFailure: defineAction(Types.GET_IN_NODE_LOCATION_FAILURE, withError),
};

/** The place that a scanned aisle label stands for. */
export interface InNodeLocation extends Lookup {
  readonly sgln195?: string;
  readonly locationName: string;
  /**
   * Null until an answer is in, then a string, which is '' when the name has no such part. "12-3"
   * gives zone '', aisle "12" and section "3"; "A12" has no hyphen, so only its zone is found.
   */
  readonly zone: string | null;
  readonly aisle: string | null;
  readonly section: string | null;
  /** These two only before the service has answered. */
  readonly stereoType?: string;
  readonly legacyId?: string;
}

const initialInNodeLocationDetail: InNodeLocation = {
  ...LOADING,
  sgln195: '',
  locationName: '',
  zone: null,
  aisle: null,
  section: null,
  stereoType: 'StoreSection',
  legacyId: '',
};

/** "A12-3" is zone A, aisle 12, section 3. */
const partsOf = (locationName: string) => ({
  locationName,
  zone: /[a-z]+/i.exec(locationName)?.[0] ?? '',
  aisle: /(\d+)-/.exec(locationName)?.[1] ?? '',
  section: /-(\d+)/.exec(locationName)?.[1] ?? '',
});

export function inNodeLocationReducer(
  state = initialInNodeLocationDetail,
  action: ActionOf<typeof InNodeLocationActions>,
): InNodeLocation {
  switch (action.type) {
    case Types.GET_IN_NODE_LOCATION_REQUEST:
      return initialInNodeLocationDetail;
    case Types.GET_IN_NODE_LOCATION_SUCCESS: {
      const { sgln195, locationName } = action.inNodeLocationDetails;
      // Built anew, so `stereoType` and `legacyId` are dropped. Without a name all three parts are
      // empty, and `sgln195` is undefined if the answer lacks it.
      return { ...LOADED, sgln195, ...partsOf(textOf(locationName) ?? '') };
    }
    case Types.GET_IN_NODE_LOCATION_FAILURE:
      // Builds on the current state, which after a request is the initial one.
      return failed(state, action.error);
    default:
      return state;
  }
}
