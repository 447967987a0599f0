/*
 * Keeps the answer to the latest check of the device's position against a store in the
 * `geoValidation` slice. Its reducer starts from the initial state at every step of a request, so
 * an answer and an error are never held together.
 */
import { type ActionOf, defineActions } from '@velmora/global-store';
import type { TrackingRequest } from '../services/punchFormats';
import { Status } from '../shared/enums';
import { fieldSelectors } from './fieldSelectors';

export interface ValidatedResult {
  /**
   * "succeeded" in the slice means only that an answer came. It may still be one of the two
   * errors, so callers must test this status too.
   */
  readonly status: 'OK' | 'proximityError' | 'locationServicesError';
  /** With "OK": the store at which the device is. */
  readonly storeId?: number | string;
}

interface GeoValidationState {
  readonly geoValidatedData: ValidatedResult | null;
  readonly geoStatus: Status;
  readonly geoError: string | null;
}

const INITIAL_STATE: GeoValidationState = { geoValidatedData: null, geoStatus: Status.idle, geoError: null };

export const { types: GeoValidationTypes, creators: GeoValidationActions } = defineActions(
  'timeClock/geoValidation/',
  {
    // The payload doesn't reach the state: the reducer looks only at the type of this action.
    createGeoValidationReq: (payload: TrackingRequest) => ({ payload }),
    geoValidationReqSuccess: (geoValidatedData: ValidatedResult) => ({ geoValidatedData }),
    geoValidationReqFailure: (geoError: string) => ({ geoError }),
  },
);

export function GeoValidationReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof GeoValidationActions>,
): GeoValidationState {
  switch (action.type) {
    case GeoValidationTypes.CREATE_GEO_VALIDATION_REQ:
      return { ...INITIAL_STATE, geoStatus: Status.loading };
    case GeoValidationTypes.GEO_VALIDATION_REQ_SUCCESS:
      return { ...INITIAL_STATE, geoStatus: Status.succeeded, geoValidatedData: action.geoValidatedData };
    case GeoValidationTypes.GEO_VALIDATION_REQ_FAILURE:
      // The former answer goes as well, so a failed check can't be read as an earlier "OK".
      return { ...INITIAL_STATE, geoStatus: Status.failed, geoError: action.geoError };
    default:
      return state;
  }
}

const field = fieldSelectors('geoValidation', INITIAL_STATE);

export const GeoSelectors = {
  getValidatedData: field('geoValidatedData'),
  getGeoValidatedStatus: field('geoStatus'),
  getGeoValidatedError: field('geoError'),
};
