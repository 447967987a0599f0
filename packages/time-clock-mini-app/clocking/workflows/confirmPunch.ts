import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { isUserAvailable } from '@velmora/sso-connector';
import { isOnStoreWifi as checkStoreWifi } from '../../services/storeWifi';
import { Status } from '../../shared/enums';
import { sendApiFailureError } from '../../shared/logging';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { GeoLocationSelectors } from '../../state/geoLocation';
import { PunchLogSelectors } from '../../state/punchLog';
import { DlxSelectors } from '../../state/remoteConfig';
import { getValidSiteId } from '../../state/selectors';
import type { ConfirmedPunch } from '../../state/sendPunch';
import { TimeSelectors } from '../../state/time';
import { t } from '../../texts';
import { dispatchIfNullModalMessage, holdMessage } from './heldMessage';
import { fetchGeoLocation } from './locationFix';
import { fetchMdm } from './nearbyStores';
import { handleSendPunchStatus, untilMessagesAreRead } from './reportPunch';
import { sendPunchMs } from './sendToPunchService';
import { handleSendPunch } from './sendToTransporter';
import { type Outcome, sendUnlessBooked } from './sendUnlessBooked';
import { fetchGeoValidation, siteIdCheck } from './storeValidation';

/** From the press of "Confirm" on, a punch reaches the books or the associate is told why not, wherever they are. */
const deliverPunch = (punch: ConfirmedPunch, steps: Parameters<typeof sendUnlessBooked>[1]) =>
  forCurrentUser(async (dispatch, getState) => {
    // All punch buttons rest meanwhile, so this is the same press again.
    if (ClockAppSelectors.getLoading(getState())) return;
    dispatch(ClockAppActions.setHeldMessage(null));
    dispatch(ClockAppActions.setLoading(true));

    let outcome: (Outcome & { readonly punch: ConfirmedPunch }) | undefined;
    const report = () => dispatch(handleSendPunchStatus(outcome?.status, outcome?.error, outcome?.punch));
    const delivery = await deliver({
      about: 'punch',
      name: t('clocking.yourPunch'),
      async send() {
        try {
          // In a browser another window may have ended the session, and each step would blame something else.
          if (await isUserAvailable()) outcome = await dispatch(sendUnlessBooked(punch, steps));
          else dispatch(holdMessage('signedOutElsewhere'));
        } catch (error) {
          sendApiFailureError('punch_failed', error, 'The punch could not be completed');
          dispatch(holdMessage('systemError'));
        }
        // Left loading, the time clock would take no further punch.
        dispatch(ClockAppActions.setLoading(false));
        if (outcome?.status !== Status.succeeded) throw new Error('The punch is not in the books');
      },
      tell() {
        report();
        return untilMessagesAreRead();
      },
    });
    if (delivery) report();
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
export const confirmPunchDialog = (): FunctionAction<Promise<void>> => (dispatch, getState) => {
  const state = getState();
  const punch = {
    serverTime: TimeSelectors.getKorvaniTime(state),
    timeZone: TimeSelectors.getTimeZone(state),
    punchType: ClockAppSelectors.getPunchType(state),
    punchTime: ClockAppSelectors.getPunchTime(state),
  };
  const siteId = getValidSiteId(state);
  const checksPlace = !ClockAppSelectors.getGeoValidationDisabled(state);
  dispatch(ClockAppActions.resetPunchFields());

  return dispatch(
    deliverPunch(punch, async dispatchStep => {
      const isOnStoreWifi = checksPlace && (await dispatchStep(handleGeoValidation(siteId)));
      const status = await dispatchStep(
        dispatchIfNullModalMessage(() => handleSendPunch({ ...punch, isOnStoreWifi })),
      );
      return { status };
    }),
  );
};

/** Through the punch service, which checks the place and the clock rules itself. */
const confirmPunchDialogMs =
  (punchTime: Moment | null, reasonName?: string): FunctionAction<Promise<void>> =>
  (dispatch, getState) => {
    const punch = { punchType: ClockAppSelectors.getPunchType(getState()), punchTime };
    const siteId = getValidSiteId(getState());
    const checksPlace = !ClockAppSelectors.getGeoValidationDisabled(getState());

    return dispatch(
      deliverPunch(punch, async (dispatchStep, getStateThen) => {
        if (checksPlace) await dispatchStep(fetchGeoLocation());
        const location = checksPlace ? GeoLocationSelectors.getGeoLocationData(getStateThen()) : null;
        const isOnStoreWifi = checksPlace && (await checkStoreWifi(siteId));
        const isGeoVal = checksPlace && !isOnStoreWifi;
        return dispatchStep(
          dispatchIfNullModalMessage(() =>
            sendPunchMs({ ...punch, location, reasonName, isGeoVal, isOnStoreWifi }),
          ),
        );
      }),
    );
  };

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
