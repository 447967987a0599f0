/*
 * Searches for stores around the held location fix and leaves the outcome in state rather than in
 * a return value. fetchMdm checks the fix, awaits mdmGetStores, then reads the search's data back
 * to decide whether to hold a message. mdmGetStores ends in a success or a failure action. A
 * search that found no store is turned into a success with a marked entry, so one check in
 * fetchMdm covers it.
 */
import { forCurrentUser } from '@velmora/global-store';
import { isHttpError } from '@velmora/platform/http';
import { getMdmNearByStoresApi } from '../../services/apiMap';
import type { NearbyStores, NearbyStoresRequest } from '../../services/punchFormats';
import { CountryCode } from '../../shared/enums';
import {
  sendApiFailureError,
  sendApiSuccess,
  sendDebug,
  sendError,
  sendEvent,
  sendNonFatalLogs,
} from '../../shared/logging';
import { GeoLocationSelectors } from '../../state/geoLocation';
import { GetNearByStoresActions, MdmSelectors } from '../../state/mdmStores';
import { holdMessage } from './heldMessage';

const FAILURE_EVENT = 'mdm_api_failed';
/**
 * Shaped like a normal answer, because fetchMdm looks only at the status of the first entry.
 */
const NO_STORE_NEAR: NearbyStores = { geoLocations: [{ status: 'proximityError' }] };

const { createGetNearByStoresReq, getNearByStoresReqSuccess, getNearByStoresReqFailure } =
  GetNearByStoresActions;

/**
 * Logs the error and gives the matching action, which does nothing until the caller dispatches it.
 */
function outcomeOfError(error: unknown, inputPayload: string) {
  // The status in the body is the search's own. A bare 404 only says that the search was not reached.
  if (isHttpError<{ statusCode?: number } | undefined>(error) && error.response?.data?.statusCode === 404) {
    const { message, stack, name } = error;
    sendEvent('mdm_no_store_found', { MDMData: 'No store found' });
    sendApiSuccess('mdm_no_store_found', { message, stack, code: name, inputPayload });
    return getNearByStoresReqSuccess(NO_STORE_NEAR);
  }
  const message = `MDM API request failed with params: ${inputPayload}`;
  sendNonFatalLogs(message);
  sendEvent(FAILURE_EVENT, { MDMData: message });
  sendApiFailureError(FAILURE_EVENT, error, message);
  return getNearByStoresReqFailure('MDM API request failed');
}

const mdmGetStores = (request: NearbyStoresRequest) =>
  forCurrentUser(async dispatch => {
    const api = getMdmNearByStoresApi();
    if (!api) return void dispatch(getNearByStoresReqFailure('Mdm API has not been initialized'));

    const inputPayload = JSON.stringify(request);
    dispatch(createGetNearByStoresReq(request));
    sendEvent('mdm_request', { MDMPayload: inputPayload });
    sendDebug('mdm_request', { MDMPayload: inputPayload });
    try {
      const { status, statusText, data } = await api.getNearByStoresApi<NearbyStores | undefined>(request);
      // A 200 without a list in its body counts as failed. An empty list passes: fetchMdm then
      // finds no first entry and holds no message.
      if (status === 200 && data && Array.isArray(data.geoLocations)) {
        sendEvent('mdm_success', { MDMSuccess: 'MDM Api Success' });
        sendApiSuccess('mdm_success', { MDMSuccess: data, inputPayload });
        dispatch(getNearByStoresReqSuccess(data));
      } else {
        sendEvent(FAILURE_EVENT, { MDMData: statusText });
        sendError(FAILURE_EVENT, {
          message: 'mdm_failed',
          responseCode: status,
          errReason: statusText,
          inputPayload,
        });
        dispatch(getNearByStoresReqFailure(`MDM API request failed with status: ${statusText}`));
      }
    } catch (error) {
      dispatch(outcomeOfError(error, inputPayload));
    }
  });

/** Stops the punch when no store is near the fix. A failed search is left for the next step to notice. */
export const fetchMdm = () =>
  forCurrentUser(async (dispatch, getState) => {
    const fix = GeoLocationSelectors.getGeoLocationData(getState());
    // An error outweighs a fix: with both held, the punch still stops here and no search is made.
    if (!fix || GeoLocationSelectors.getGeoLocationError(getState()))
      return void dispatch(holdMessage('locationServicesError'));

    const { latitude, longitude } = fix.position.coords;
    await dispatch(
      mdmGetStores({ latitude, longitude, country: CountryCode.US, distance: 1, numOfLocations: 5 }),
    );
    // The state must be read afresh, after the await, since the search has written its result
    // there in the meantime.
    if (MdmSelectors.getMDMData(getState())?.geoLocations[0]?.status === 'proximityError')
      dispatch(holdMessage('proximityError'));
  });
