/*
 * Applies the clock rules in the app, builds the transporter's record of a punch, sends it and
 * adds it to the held shifts. handleSendPunch does the checks and the building, sendPunch guards
 * and books, and transport makes the call and has findRefusal judge the reply. Between the last
 * three a reason string means failure and undefined means acceptance. sendPunch itself returns
 * nothing: its outcome goes to state, where handleSendPunch reads it once the sending is over.
 */
import { type Moment, moment } from '@velmora/dates';
import { isProduction } from '@velmora/env';
import { forCurrentUser, type GlobalState } from '@velmora/global-store';
import type { HttpResponse } from '@velmora/platform/http';
import { getPunchTransporterApi } from '../../services/apiMap';
import type { TransporterAnswer, TransporterPunch } from '../../services/punchFormats';
import { Status } from '../../shared/enums';
import {
  hashQin,
  sendApiFailureError,
  sendApiSuccess,
  sendDebug,
  sendError,
  sendEvent,
  sendNonFatalLogs,
} from '../../shared/logging';
import { mobileParentName, PunchType, timeCodes } from '../../shared/punchCodes';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { GeoLocationSelectors } from '../../state/geoLocation';
import { GeoSelectors } from '../../state/geoValidation';
import { GlobalSelectors } from '../../state/globalSelectors';
import { MdmSelectors } from '../../state/mdmStores';
import { PunchSelectors } from '../../state/punch';
import { getIsUserMinor, getValidQin, getValidSiteId } from '../../state/selectors';
import { SendPunchActions, SendPunchSelectors } from '../../state/sendPunch';
import { handleClockRules } from '../rules/clockRules';
import { getExtra, getReader, handleTimestamp } from '../rules/punchFields';
import { holdMessage } from './heldMessage';
import { insertPunchIntoCurrentShift } from './recordPunch';

const FAILURE_EVENT = 'send_punch_api_failed';
/**
 * Compared with the code inside the reply, which is separate from the HTTP status. A reply with
 * HTTP 200 and a respCode of 500 is still a refusal.
 */
const ACCEPTED = 200;

/** Logs the transporter's reply, and gives the reason when it is not an acceptance. */
function findRefusal(
  { status, statusText, data }: HttpResponse<TransporterAnswer | undefined>,
  payload: TransporterPunch,
) {
  if (status !== 200) {
    sendEvent(FAILURE_EVENT, { statusText });
    sendError(FAILURE_EVENT, { message: 'send_punch_failed', errReason: statusText, payload });
    return `Send Punch API request failed with status: ${statusText}`;
  }

  // One punch is sent, so only the first entry matters. A text body, null and an empty list all
  // end up as no entry.
  const entry = typeof data === 'object' ? data?.[0] : undefined;
  if (!entry) {
    const errReason = 'Did not get response JSON from send punch API';
    // Not the whole reply: it carries the request, with the token and the associate number.
    const response = JSON.stringify({ status, statusText, data });
    sendEvent(FAILURE_EVENT);
    sendError(FAILURE_EVENT, { message: 'send_punch_no_res', errReason, response, payload });
    return errReason;
  }

  const { respCode, respMsg } = entry;
  if (respCode !== ACCEPTED) {
    sendEvent(FAILURE_EVENT, { respCode });
    sendError(FAILURE_EVENT, {
      message: 'send_punch_failure',
      responseCode: status,
      errReason: { respCode, respMsg, payload },
    });
    // The reason must not be empty, since sendPunch takes an empty one for acceptance. With a
    // respCode of 412 and a blank message, the reason is "412".
    return respMsg || String(respCode);
  }
  // This path returns nothing, and that is what tells the caller that the punch was accepted.
  sendEvent('send_punch_success', { respCode });
  sendApiSuccess('send_punch_success', { respMessage: respMsg, payload });
}

/** Sends once, whatever happens, and gives the reason of a failure. */
async function transport(
  api: NonNullable<ReturnType<typeof getPunchTransporterApi>>,
  punch: TransporterPunch,
) {
  // The logs get this copy with the associate number hashed, and so does findRefusal. Only the
  // call to the transporter receives the real punch.
  const logCopy = { ...punch, qinNbr: hashQin(punch.qinNbr) };
  sendEvent('send_punch_req', logCopy);
  sendDebug('send_punch_req', logCopy);
  try {
    // The await has to stay inside the try, or a rejected call would escape the catch and
    // sendPunch would get an exception instead of a reason.
    return findRefusal(await api.sendPunchApiRequest([punch]), logCopy);
  } catch (error) {
    const message = `Send Punch API request failed for payload: ${JSON.stringify(logCopy)}`;
    sendNonFatalLogs(message);
    sendEvent(FAILURE_EVENT, { error: message });
    sendApiFailureError(FAILURE_EVENT, error, message);
    return 'Send Punch API request failed';
  }
}

/**
 * Takes the real punch type apart from the punch, whose own type field is the same for both ends
 * of a meal. The local booking needs the real one.
 */
export const sendPunch = (punch: TransporterPunch, serverTime: number, zone: string, punchType: PunchType) =>
  forCurrentUser(async (dispatch, getState) => {
    const fail = (reason: string, code?: number) =>
      void dispatch(SendPunchActions.sendPunchReqFailure(reason, code));
    const api = getPunchTransporterApi();
    if (!api) return fail('Punch Transporter API has not been initialized');
    // handleSendPunch has already checked this. The test here covers direct use of the exported
    // function, and adds a code to the failure.
    if (!punch.qinNbr) return fail('No user QIN found', 401);

    dispatch(SendPunchActions.createSendPunchReq());
    // What support staff try out in somebody's name must not reach that person's pay.
    if (
      isProduction(GlobalSelectors.getEnvironment(getState())) &&
      GlobalSelectors.getImpersonated(getState())
    ) {
      // Nothing is sent, yet the flow goes on to the success action and the local booking, so the
      // app behaves as after an accepted punch. Outside production an impersonated punch is really
      // sent.
      const note = 'Dropping prod impersonated punch';
      sendEvent('send_punch_success_impersonated', { respCode: note });
      sendDebug('send_punch_success_impersonated', { respMessage: note });
    } else {
      const refusal = await transport(api, punch);
      // Leaves before the booking, so a refused punch never enters the held shifts.
      if (refusal) return fail(refusal);
    }
    dispatch(SendPunchActions.sendPunchReqSuccess(ACCEPTED));
    dispatch(insertPunchIntoCurrentShift(punch, serverTime, zone, punchType));
  });

/** The validated store counts only when this punch was validated: otherwise it is left from an earlier one. */
function getPunchStore(state: GlobalState, isOnStoreWifi: boolean) {
  // On store wifi, or with validation switched off, the held validation result is ignored and the
  // associate's own site is used. The same happens when validation ran but left no store.
  const wasValidated = !isOnStoreWifi && !ClockAppSelectors.getGeoValidationDisabled(state);
  const validatedStore = wasValidated && GeoSelectors.getValidatedData(state)?.storeId;
  return validatedStore ? String(validatedStore) : getValidSiteId(state);
}

/**
 * Only a failure of the store search or of the validation gives "N". A step that is idle or still
 * running counts as "Y".
 */
const getValidationFlag = (state: GlobalState) =>
  [MdmSelectors.getMDMApiStatus(state), GeoSelectors.getGeoValidatedStatus(state)].includes(Status.failed)
    ? 'N'
    : 'Y';

/**
 * The nullable fields are narrowed by the checks in handleSendPunch. A server time of 0 is treated
 * there as missing.
 */
interface ConfirmedPunch {
  readonly serverTime: number | null;
  readonly timeZone: string | null;
  readonly punchTime: Moment | null;
  readonly punchType: PunchType | null;
  readonly isOnStoreWifi: boolean;
}

/** Checks a punch and sends it. Gives how the sending ended, or nothing when a check stopped it. */
export const handleSendPunch = ({
  serverTime,
  timeZone,
  punchTime,
  punchType,
  isOnStoreWifi,
}: ConfirmedPunch) =>
  forCurrentUser(async (dispatch, getState) => {
    const state = getState();
    const qin = getValidQin(state);
    const storeNumber = getPunchStore(state, isOnStoreWifi);
    // These run in order and the first gap decides the message. They come before the clock rules,
    // which need the type, both times and the zone.
    if (!qin) return void dispatch(holdMessage('missingQinClocking'));
    if (!storeNumber) return void dispatch(holdMessage('missingStoreNumberClocking'));
    if (!punchType) return void dispatch(holdMessage('missingPunchTypeClocking'));
    if (!punchTime) return void dispatch(holdMessage('missingPunchTimeClocking'));
    if (!serverTime) return void dispatch(holdMessage('noKorvaniTime'));
    if (!timeZone) return void dispatch(holdMessage('timeZoneError'));

    const { auth, modalMessage } = handleClockRules({
      punchType,
      punchTime,
      serverTime,
      timeZone,
      lastPunchTime: PunchSelectors.getLastPunchTime(state),
      schedule: GlobalSelectors.getSchedule(state),
      isMinor: getIsUserMinor(state),
    });
    // The rules supply a whole message record, so it is held directly and not looked up by name.
    // Nothing has been sent or marked as started at this point.
    if (!auth) return void dispatch(ClockAppActions.setHeldMessage(modalMessage));

    // Uses the same store number as the clock name below, so the two parts of the record name one
    // store.
    const extraData = getExtra({
      serverTime,
      storeNumber,
      timeZone,
      isDst: moment(serverTime).isDST(),
      parentName: mobileParentName,
      location: GeoLocationSelectors.getGeoLocationData(state),
      sFlag: 'Y',
      validationFlag: getValidationFlag(state),
      isOnStoreWifi,
    });
    // A meal start goes out with the type of a meal end, but its time code is looked up by the
    // real type. Looking it up by the changed type would make the two ends indistinguishable.
    const punch: TransporterPunch = {
      qinNbr: qin,
      deptNbr: '',
      // The clocks know one punch type for both ends of a meal, and tell them apart by the time code.
      punchType: punchType === PunchType.MealStart ? PunchType.MealEnd : punchType,
      extraData,
      storeNbr: '',
      divNbr: '',
      jobNbr: '',
      timeCode: timeCodes[punchType],
      clockName: getReader(storeNumber),
      punchDateTime: handleTimestamp(punchTime, timeZone, punchType),
    };
    await dispatch(sendPunch(punch, serverTime, timeZone, punchType));
    // Needs a fresh read: the snapshot taken at the top predates the sending and still has the
    // earlier status.
    return SendPunchSelectors.getSendPunchStatus(getState());
  });
