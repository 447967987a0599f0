import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { isOnStoreWifi as checkStoreWifi } from '../../services/storeWifi';
import { Status } from '../../shared/enums';
import { sendApiFailureError } from '../../shared/logging';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { GeoLocationSelectors } from '../../state/geoLocation';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { DlxSelectors } from '../../state/remoteConfig';
import { getValidSiteId } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { dispatchIfNullModalMessage, holdMessage } from './heldMessage';
import { fetchGeoLocation } from './locationFix';
import { fetchMdm } from './nearbyStores';
import { handleSendPunchStatus, recheckClockStatus } from './reportPunch';
import { sendPunchMs } from './sendToPunchService';
import { handleSendPunch } from './sendToTransporter';
import { fetchGeoValidation, siteIdCheck } from './storeValidation';

/** One punch at a time, and only for as long as the associate who confirmed it is signed in. */
const confirmation = (steps: FunctionAction<Promise<void>>) =>
  forCurrentUser(async (dispatch, getState) => {
    if (ClockAppSelectors.getLoading(getState())) return;
    // A notice that came up while the sheet was leaving would stay on as an empty card.
    if (ClockAppSelectors.getShowModalMessage(getState())) dispatch(ClockAppActions.hideModalMessage());
    dispatch(ClockAppActions.resetModalMessage());
    dispatch(ClockAppActions.setLoading(true));
    try {
      await steps(dispatch, getState);
    } catch (error) {
      // Left loading, the time clock would take no further punch.
      sendApiFailureError('punch_failed', error, 'The punch could not be completed');
      dispatch(holdMessage('systemError'));
      dispatch(ClockAppActions.setLoading(false));
      dispatch(handleSendPunchStatus());
    }
  });

/** Finds out whether the device is at a store, and gives whether it is on the Wi-Fi of the associate's own. */
const handleGeoValidation = (siteId: string | undefined) =>
  forCurrentUser(async dispatch => {
    await dispatch(dispatchIfNullModalMessage(fetchGeoLocation));
    if (await checkStoreWifi(siteId)) return true;

    await dispatch(dispatchIfNullModalMessage(fetchMdm));
    await dispatch(dispatchIfNullModalMessage(fetchGeoValidation));
    await dispatch(dispatchIfNullModalMessage(siteIdCheck));
    return false;
  });

/** Through the punch transporter, which leaves all checks to the app. */
export const confirmPunchDialog = () =>
  confirmation(async (dispatch, getState) => {
    const state = getState();
    const punch = {
      serverTime: TimeSelectors.getKorvaniTime(state),
      timeZone: TimeSelectors.getTimeZone(state),
      punchType: ClockAppSelectors.getPunchType(state),
      punchTime: ClockAppSelectors.getPunchTime(state),
    };
    const checksPlace = !ClockAppSelectors.getGeoValidationDisabled(state);
    const isOnStoreWifi = checksPlace && (await dispatch(handleGeoValidation(getValidSiteId(state))));

    const status = await dispatch(
      dispatchIfNullModalMessage(() => handleSendPunch({ ...punch, isOnStoreWifi })),
    );
    dispatch(ClockAppActions.setLoading(false));
    dispatch(handleSendPunchStatus(status, undefined, punch));
    dispatch(ClockAppActions.resetPunchFields());
  });

/** Through the punch service, which checks the place and the clock rules itself. */
const confirmPunchDialogMs = (punchTime: Moment | null, reasonName?: string) =>
  confirmation(async (dispatch, getState) => {
    // Read first: a device that is pocketed right after the confirmation clears the sheet's fields.
    const punchType = ClockAppSelectors.getPunchType(getState());
    const siteId = getValidSiteId(getState());
    const checksPlace = !ClockAppSelectors.getGeoValidationDisabled(getState());
    if (checksPlace) await dispatch(fetchGeoLocation());
    const location = checksPlace ? GeoLocationSelectors.getGeoLocationData(getState()) : null;
    const isOnStoreWifi = checksPlace && (await checkStoreWifi(siteId));

    const punch = {
      location,
      punchType,
      punchTime,
      reasonName,
      isGeoVal: checksPlace && !isOnStoreWifi,
      isOnStoreWifi,
    };
    const outcome = await dispatch(dispatchIfNullModalMessage(() => sendPunchMs(punch)));
    dispatch(ClockAppActions.setLoading(false));
    dispatch(handleSendPunchStatus(outcome?.status, outcome?.error, punch));
    dispatch(PunchLogActions.resetAdjustedPunch());
    // Without a word from the service the punch may have counted, and a refusal may mean that an earlier try did.
    if (outcome?.status === Status.failed) dispatch(recheckClockStatus);
  });

/** The punch of the confirmation sheet, by the way that the remote configuration chooses. */
export const confirmPunch = (): FunctionAction<Promise<void>> => (dispatch, getState) =>
  DlxSelectors.getIsPunchMsPostEnabled(getState())
    ? dispatch(confirmPunchDialogMs(ClockAppSelectors.getPunchTime(getState())))
    : dispatch(confirmPunchDialog());

/** A punch adjusted with a reason, which only the punch service takes. */
export const confirmPunchAdjustDialog = (): FunctionAction<Promise<void>> => (dispatch, getState) => {
  const reason = PunchLogSelectors.getAdjustedPunchReason(getState()) ?? undefined;
  return dispatch(confirmPunchDialogMs(PunchLogSelectors.getAdjustedPunchTime(getState()), reason));
};
