/*
 * Gets the device's position for a punch and holds a message when there is none. The result
 * travels through the geo location state: the inner step stores either a fix or a failure, and the
 * outer one then reads the status and turns a failure's code into the message. A held message is
 * what stops the later steps of the punch, so nothing is thrown for a failed fix.
 */
import { forCurrentUser } from '@velmora/global-store';
import { numberOf } from '@velmora/platform/http';
import type { Position } from '@velmora/platform/location';
import { type LocationFailure, requestGeoLocation } from '../../services/requestGeoLocation';
import { Status } from '../../shared/enums';
import { sendError, sendEvent, sendInfo } from '../../shared/logging';
import { GeoLocationActions, GeoLocationSelectors } from '../../state/geoLocation';
import { DlxDefaults, DlxSelectors } from '../../state/remoteConfig';
import { holdMessage } from './heldMessage';

const wait = (seconds: number) => new Promise(resolve => setTimeout(resolve, seconds * 1000));

function logFix({ coords, timestamp }: Position, retry: boolean) {
  const fields = {
    location: `${coords.latitude}, ${coords.longitude}`,
    timeStamp: String(timestamp),
    accuracy: String(coords.accuracy),
    retry,
  };
  sendEvent('current_geo', fields);
  sendInfo('current_geo', fields);
}

function logFailure(errReason: LocationFailure) {
  if (errReason.code === 'mocked')
    sendError('geo_location_mocked', { message: 'User is mocking their geo coordinates', errReason });
  else sendError('get_location_req_failed', { message: 'Unable_to_get_geo_location', errReason });
}

/** Takes a fix. One that is stale or coarse gets one more try, and that one counts whatever it is like. */
const getGeoLocation = () =>
  forCurrentUser(async (dispatch, getState) => {
    // Read before a new request starts, so that the comparison is with the fix of an earlier punch
    // or attempt.
    const previous = GeoLocationSelectors.getGeoLocationData(getState())?.position;
    const coarsest =
      numberOf(DlxSelectors.getGeoLocMinAccuracy(getState())) ?? DlxDefaults.timeClock.geoLocMinAccuracy;
    // An unchanged timestamp means that the device handed out the same fix again. With no previous
    // fix, only the accuracy decides; it is a radius, so a larger number is worse.
    const isPoor = ({ timestamp, coords }: Position) =>
      timestamp === previous?.timestamp || coords.accuracy > coarsest;
    const takeFix = () => {
      dispatch(GeoLocationActions.createGeoLocationReq());
      return requestGeoLocation();
    };

    let result = await takeFix();
    // A failure gets no second try; only a poor success does.
    const retry = result.code === 'success' && isPoor(result.position);
    if (retry) {
      await wait(numberOf(DlxSelectors.getGeoLocWaitSec(getState())) ?? DlxDefaults.timeClock.geoLocWaitSec);
      // The second result replaces the first even when it is a failure, so a coarse first fix is
      // not fallen back on.
      result = await takeFix();
    }

    if (result.code === 'success') {
      logFix(result.position, retry);
      dispatch(GeoLocationActions.geoLocationReqSuccess(result));
    } else {
      logFailure(result);
      dispatch(GeoLocationActions.geoLocationReqFailure(result));
    }
  });

/**
 * Both refusals lead to the same message, but only the associate's own is logged here. An unknown
 * or absent code ends in the general error, so each failure holds some message.
 */
function explain(code: LocationFailure['code'] | undefined) {
  switch (code) {
    case 'user-declined':
      sendEvent('user_declined', { message: code });
      sendInfo('user_declined', { message: code });
      return holdMessage('locationUserDeclineError');
    case 'location-disabled':
      return holdMessage('locationUserDeclineError');
    case 'mocked':
      return holdMessage('locationMockedError');
    default: {
      const fields = { message: 'unknown location service error' };
      sendEvent('geo_location_error', fields);
      sendError('geo_location_error', fields);
      return holdMessage('locationServicesError');
    }
  }
}

/** Without a fix there is no punch. */
export const fetchGeoLocation = () =>
  forCurrentUser(async (dispatch, getState) => {
    await dispatch(getGeoLocation());
    // The status is current only because the step above has been awaited.
    if (GeoLocationSelectors.getGeoLocationStatus(getState()) === Status.succeeded) return;
    dispatch(explain(GeoLocationSelectors.getGeoLocationError(getState())?.code));
  });
