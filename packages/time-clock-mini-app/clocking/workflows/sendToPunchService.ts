/*
 * Checks a confirmed punch, posts it to the punch service together with the day as the app knows
 * it, and books the shifts that come back. A failed check holds a message and gives nothing back,
 * while a failed sending is put in state and also returned. State is read once before the request,
 * so the checks and most of the request rest on the same snapshot. The answer must contain shifts
 * before recordPunch may run, and only then is success dispatched.
 */
import type { Moment } from '@velmora/dates';
import { forCurrentUser, type GlobalState } from '@velmora/global-store';
import { getPunchMicroserviceApi } from '../../services/apiMap';
import { readClockError } from '../../services/clockError';
import type { ServicePunchRequest } from '../../services/punchFormats';
import type { LocationFix } from '../../services/requestGeoLocation';
import { momentizeShiftObject } from '../../services/serviceShifts';
import { getMomentObject } from '../../shared/dates';
import { generateDefaultShift } from '../../shared/defaultPunches';
import { Status } from '../../shared/enums';
import { sendApiFailureError, sendEvent, sendNonFatalLogs } from '../../shared/logging';
import { mobileParentName, type PunchType } from '../../shared/punchCodes';
import { SIMPLE_DATE_DASHES } from '../../shared/timeFormats';
import { GlobalSelectors } from '../../state/globalSelectors';
import { modalMessages } from '../../state/modalMessages';
import { PunchSelectors } from '../../state/punch';
import {
  getIsUserMinor,
  getStoreTime,
  getValidCountryCode,
  getValidQin,
  getValidSiteId,
} from '../../state/selectors';
import { type SendError, SendPunchActions } from '../../state/sendPunch';
import { TimeSelectors } from '../../state/time';
import { getSchedule } from '../rules/clockRules';
import { CLOCK_NAME } from '../rules/punchFields';
import { holdMessage } from './heldMessage';
import { recordPunch } from './recordPunch';

const FAILURE_EVENT = 'send_punch_adj_api_failed';

/** What the service judges a punch by: it applies the clock rules itself. */
function describeDay(state: GlobalState, punchTime: Moment) {
  const now = getStoreTime(state);
  // The last punch type is sent only along with a time. Without a held time both fields are
  // undefined, even if a type is held.
  const lastPunchTime = PunchSelectors.getLastPunchTime(state);
  // A pocketed device forgets the server time, and without the day's shifts a minor would be refused.
  const today = (now ?? punchTime).format(SIMPLE_DATE_DASHES);
  // No shifts for the day, or an empty list of them, goes out as null and not as an empty list. Of
  // each shift only the start and end are passed on.
  const assigned = getSchedule(GlobalSelectors.getSchedule(state), today);
  return {
    actionTime: now ?? undefined,
    businessUnit: PunchSelectors.getBusinessUnit(state) || undefined,
    isMinor: getIsUserMinor(state) || undefined,
    lastPunchTime: lastPunchTime ?? undefined,
    lastPunchType: (lastPunchTime && PunchSelectors.getLastPunchType(state)) ?? undefined,
    punchButtonState: PunchSelectors.getPunchFlow(state) ?? undefined,
    schedules: assigned?.length ? assigned.map(({ startTime, endTime }) => ({ startTime, endTime })) : null,
    shifts: PunchSelectors.getShifts(state) ?? [generateDefaultShift()],
  };
}

function explainFailure(error: unknown, request: ServicePunchRequest) {
  const clockError = readClockError(error);
  // Only the general error is logged with its payload. An error with a header of its own is just
  // handed back to be shown.
  if (clockError?.headerText === 'general.error') {
    const message = `Punch adjustment API failed with payload: ${JSON.stringify(request)}`;
    sendNonFatalLogs(message);
    sendEvent(FAILURE_EVENT, { error: message });
    sendApiFailureError(FAILURE_EVENT, error, message);
  }
  // An error that cannot be read as a clock error still needs a message, so the generic one takes
  // its place.
  return clockError ?? modalMessages.genericError;
}

/**
 * The nulls are let in here and sorted out by sendPunchMs: a missing type or time stops the punch,
 * a missing location only leaves the coordinates undefined.
 */
interface ConfirmedPunch {
  readonly location: LocationFix | null;
  readonly punchType: PunchType | null;
  readonly punchTime: Moment | null;
  readonly reasonName?: string;
  /** The service is to check that the location is at a store. */
  readonly isGeoVal: boolean;
  readonly isOnStoreWifi: boolean;
}

/** Checks a punch and sends it. Gives how the sending ended, or nothing when a check stopped it. */
export const sendPunchMs = ({
  location,
  punchType,
  punchTime,
  reasonName,
  isGeoVal,
  isOnStoreWifi,
}: ConfirmedPunch) =>
  forCurrentUser(async (dispatch, getState): Promise<{ status: Status; error?: SendError } | undefined> => {
    // Writes the failure to state and returns the same error, so the caller need not read it back.
    const fail = (error: SendError) => {
      dispatch(SendPunchActions.punchAdjustReqFailure(error));
      return { status: Status.failed, error };
    };
    const api = getPunchMicroserviceApi();
    // Counts as a failed sending, not as a stopped check, so the caller gets a status and an
    // error.
    if (!api) return fail('Punch Microservice API has not been initialized');

    const state = getState();
    const qin = getValidQin(state);
    const countryCode = getValidCountryCode(state);
    const timeZone = TimeSelectors.getTimeZone(state);
    const siteId = getValidSiteId(state);
    // The first check that fails decides the message: with both the QIN and the store missing,
    // only the QIN is mentioned. All of them come before the request action, so a stopped punch
    // never starts one.
    if (!qin) return void dispatch(holdMessage('missingQinClocking'));
    if (!punchType) return void dispatch(holdMessage('missingPunchTypeClocking'));
    if (!countryCode) return void dispatch(holdMessage('missingBusinessUnitClocking'));
    if (!punchTime) return void dispatch(holdMessage('missingPunchTimeClocking'));
    if (!timeZone) return void dispatch(holdMessage('timeZoneError'));
    if (!siteId) return void dispatch(holdMessage('missingStoreNumberClocking'));

    // The punch time is put in the store's zone with its seconds at zero, so 08:14:37 goes out as
    // 08:14:00. The site becomes a number, which drops leading zeros: "0100" is sent as 100.
    const request: ServicePunchRequest = {
      ...describeDay(state, punchTime),
      clockName: CLOCK_NAME,
      countryCode,
      latitude: location?.position.coords.latitude,
      longitude: location?.position.coords.longitude,
      isGeoVal,
      parentName: mobileParentName,
      punchTime: getMomentObject(punchTime, timeZone).seconds(0),
      punchType,
      reasonName,
      siteNumber: Number(siteId),
      timeZone,
      isConnectedToStoreWifi: isOnStoreWifi,
    };
    dispatch(SendPunchActions.createPunchAdjustReq());
    try {
      const { data } = await api.sendPunchesPostRequest(request, qin);
      const shifts = momentizeShiftObject(data?.shifts, timeZone);
      // An answer without shifts is a failure even when the call itself went through, because
      // there would be nothing to record.
      if (!shifts?.length) return fail(modalMessages.genericError);
      // Takes the time from the request, so the held last punch has the same zeroed seconds as the
      // one sent. It runs before the success action, so whoever reacts to that finds the new
      // shifts in place.
      dispatch(recordPunch(request, shifts, 'zq'));
      dispatch(SendPunchActions.punchAdjustReqSuccess(200));
      return { status: Status.succeeded };
    } catch (error) {
      return fail(explainFailure(error, request));
    }
  });
