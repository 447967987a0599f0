/*
 * Keeps the outcome of the latest request for the device's position in the `geoLocation` slice.
 * The create action clears the former result and sets loading, then a success or a failure action
 * records the fix or the error with its status. The selectors read through `fieldSelectors`, so
 * they answer idle and null until the slice has entered the store.
 */
import { type ActionOf, defineActions, noFields } from '@velmora/global-store';
import type { LocationFailure, LocationFix } from '../services/requestGeoLocation';
import { Status } from '../shared/enums';
import { fieldSelectors } from './fieldSelectors';

interface GeoLocationState {
  readonly geoLocationData: LocationFix | null;
  readonly geoLocationStatus: Status;
  readonly geoLocationError: LocationFailure | null;
}

const INITIAL_STATE: GeoLocationState = {
  geoLocationData: null,
  geoLocationStatus: Status.idle,
  geoLocationError: null,
};

export const { types: GeoLocationTypes, creators: GeoLocationActions } = defineActions(
  'timeClock/geoLocation/',
  {
    createGeoLocationReq: noFields,
    geoLocationReqSuccess: (geoLocationData: LocationFix) => ({ geoLocationData }),
    geoLocationReqFailure: (geoLocationError: LocationFailure) => ({ geoLocationError }),
  },
);

export function GeoLocationReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof GeoLocationActions>,
): GeoLocationState {
  switch (action.type) {
    case GeoLocationTypes.CREATE_GEO_LOCATION_REQ:
      // Starting from the initial state drops the former fix, so an old position can't pass for
      // the new one while loading.
      return { ...INITIAL_STATE, geoLocationStatus: Status.loading };
    case GeoLocationTypes.GEO_LOCATION_REQ_SUCCESS:
      return {
        ...INITIAL_STATE,
        geoLocationStatus: Status.succeeded,
        geoLocationData: action.geoLocationData,
      };
    case GeoLocationTypes.GEO_LOCATION_REQ_FAILURE:
      // After a create the fix is already null, so keeping the state here brings no old position
      // back.
      return { ...state, geoLocationStatus: Status.failed, geoLocationError: action.geoLocationError };
    default:
      return state;
  }
}

const field = fieldSelectors('geoLocation', INITIAL_STATE);

export const GeoLocationSelectors = {
  getGeoLocationData: field('geoLocationData'),
  getGeoLocationStatus: field('geoLocationStatus'),
  getGeoLocationError: field('geoLocationError'),
};
