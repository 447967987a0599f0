import { forCurrentUser } from '@velmora/global-store';
import { getClockConfig } from '../../serverTime/workflows/clockConfig';
import { getGeoValidationApi } from '../../services/apiMap';
import type { TrackingAnswer, TrackingRequest } from '../../services/punchFormats';
import { Status } from '../../shared/enums';
import {
  sendApiFailureError,
  sendApiSuccess,
  sendError,
  sendEvent,
  sendNonFatalLogs,
} from '../../shared/logging';
import { GeoLocationSelectors } from '../../state/geoLocation';
import { GeoSelectors, GeoValidationActions, type ValidatedResult } from '../../state/geoValidation';
import { MdmSelectors } from '../../state/mdmStores';
import { DlxSelectors } from '../../state/remoteConfig';
import { getValidSiteId } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { holdMessage } from './heldMessage';

const FAILURE_EVENT = 'geo_val_api_error';

function readAnswer(answer: TrackingAnswer, request: TrackingRequest, inputPayload: object): ValidatedResult {
  if (answer.status === 'OK') {
    const storeId = answer.payload.stores[0].id;
    const fields = { GeoSuccessStoreId: String(storeId), inputPayload };
    sendEvent('geo_val_success', fields);
    sendApiSuccess('geo_val_success', fields);
    return { status: 'OK', storeId };
  }

  const [{ statusCode: code, error, message }] = answer.errors;
  if (code === 404) {
    const stores = request.payload[0].additionalInfo.stores.map(({ id }) => `${id},`).join('');
    sendError('geo_no_store_found', { error, message, code, inputPayload });
    sendEvent('geo_no_store_found', { error: 'No store found', stores });
    return { status: 'proximityError' };
  }
  sendEvent(FAILURE_EVENT, { GeoValidatationData: 'GeoValidationError' });
  sendError(FAILURE_EVENT, {
    message: 'geo_val_error_non_200',
    errReason: message,
    error,
    code,
    inputPayload,
  });
  return { status: 'locationServicesError' };
}

/** Asks the tracking service at which of the nearby stores the fix is. */
export const geoValidation = (request: TrackingRequest, accuracy: number, timestamp: number) =>
  forCurrentUser(async dispatch => {
    const api = getGeoValidationApi();
    if (!api)
      return void dispatch(GeoValidationActions.geoValidationReqFailure('Geo API has not been initialized'));

    const [{ latitude, longitude, additionalInfo }] = request.payload;
    const inputPayload = {
      GeoApiPayloadStores: JSON.stringify(additionalInfo),
      GeoApiPayloadLoc: `${latitude}, ${longitude}`,
      GeoApiAccuracy: accuracy,
      GeoApiTimestamp: timestamp,
    };
    dispatch(GeoValidationActions.createGeoValidationReq(request));
    try {
      const { status, data } = await api.geoValidationApiRequest<TrackingAnswer | undefined>(request);
      if (status === 200 && (data?.status === 'OK' || data?.status === 'ERROR')) {
        dispatch(GeoValidationActions.geoValidationReqSuccess(readAnswer(data, request, inputPayload)));
      }
    } catch (error) {
      const message = 'Geo Validation API request failed';
      sendNonFatalLogs(message);
      sendEvent(FAILURE_EVENT, { GeoValidatationData: message });
      sendApiFailureError(FAILURE_EVENT, error, message);
      dispatch(GeoValidationActions.geoValidationReqFailure(message));
    }
  });

/** Stops the punch when the fix is at no store. A service that answers but cannot decide lets it go on. */
export const fetchGeoValidation = () =>
  forCurrentUser(async (dispatch, getState) => {
    const storeTypes = DlxSelectors.getMdmStoreTypeCode(getState());
    const fix = GeoLocationSelectors.getGeoLocationData(getState());
    const nearby = MdmSelectors.getMDMData(getState());
    if (typeof storeTypes !== 'string' || !fix || !nearby)
      return void dispatch(holdMessage('locationServicesError'));

    const stores = nearby.geoLocations
      .map(location => ({ id: location.number, code: location.locationTypeCode }))
      .filter(({ code }) => storeTypes.split(',').some(type => type === code));
    const { coords, timestamp } = fix.position;
    const { latitude, longitude, accuracy } = coords;
    const entry = { trackingId: 'mobile-clocking', latitude, longitude, additionalInfo: { stores } };
    await dispatch(geoValidation({ payload: [entry] }, accuracy, timestamp));

    if (GeoSelectors.getValidatedData(getState())?.status === 'proximityError')
      dispatch(holdMessage('proximityError'));
    if (GeoSelectors.getGeoValidatedStatus(getState()) === Status.failed)
      dispatch(holdMessage('locationServicesError'));
  });

/** Someone who works at another store today goes by that store's clock. */
export const siteIdCheck = () =>
  forCurrentUser(async (dispatch, getState) => {
    const ownStore = getValidSiteId(getState());
    const storeId = GeoSelectors.getValidatedData(getState())?.storeId;
    if (ownStore && storeId && storeId !== Number(ownStore)) await dispatch(getClockConfig(String(storeId)));
    if (TimeSelectors.getClockConfigStatus(getState()) === Status.failed)
      dispatch(holdMessage('timeZoneError'));
  });
