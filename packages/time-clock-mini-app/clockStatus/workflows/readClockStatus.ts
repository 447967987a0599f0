import { moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser, type GlobalState, latestOnly } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { getMervaneApi } from '../../services/apiMap';
import type { MervaneApi } from '../../services/clients';
import type { StorePunch } from '../../services/wireFormats';
import { findPastMeaning, readTime } from '../../shared/dates';
import { Status } from '../../shared/enums';
import { hashQin, sendApiFailureError, sendDebug, sendError, sendNonFatalLogs } from '../../shared/logging';
import { DATE_FORMAT_WITH_SPACE, LAST_CLOCK_STATUS_SUCCESS_TIME_FORMAT } from '../../shared/timeFormats';
import { ClockStatusActions, ClockStatusSelectors } from '../../state/clockStatus';
import { GlobalSelectors } from '../../state/globalSelectors';
import { PunchActions } from '../../state/punch';
import { getStoreNow, getValidQin, getValidSiteId } from '../../state/selectors';
import { handlePunchTypeClockStatusUpdate } from './updateClockStatus';

const FAILURE_EVENT = 'clock_status_Api_Failed';
const SOURCE = 'MervaneApi';

const isReading = (state: GlobalState) =>
  ClockStatusSelectors.getClockStatusReqStatus(state) === Status.loading;

/** The store punch, or the text of the failure, which has been logged. */
async function fetchStorePunch(api: MervaneApi, qin: string, storeId: string): Promise<StorePunch | string> {
  const failedWith = (reason: string | number) =>
    `Mervane Clock status API request failed with status: ${reason}`;
  try {
    const { status, data } = await api.getClockStatusApiRequest({ qin, storeId });
    sendDebug('clock_status_req', { qin: hashQin(qin), storeId });
    if (status !== 200) {
      sendError(FAILURE_EVENT, {
        message: 'clock_status_non_200',
        responseCode: status,
        errReason: 'Mervane clock status api failed',
      });
      return failedWith(status);
    }
    const associate = data?.data?.getAssociateById;
    // Someone who does not clock has no store punch.
    if (associate) return associate.storePunch ?? {};
    const errReason = 'Invalid JSON received from Mervane';
    sendError(FAILURE_EVENT, { message: 'clock_status_no_response', errReason });
    return errReason;
  } catch (error) {
    const message = 'Clock status API request failed';
    sendNonFatalLogs(message);
    sendApiFailureError(FAILURE_EVENT, error, message);
    return failedWith(errorMessage(error));
  }
}

/** Takes in what the service has told, which the app may know already. */
const learnStorePunch =
  ({ clockStatus, lastPunchType, lastPunchTime }: StorePunch): FunctionAction =>
  (dispatch, getState) => {
    const zone = GlobalSelectors.getTimeZoneId(getState());
    const time = readTime(lastPunchTime, DATE_FORMAT_WITH_SPACE, zone);
    const punchTime = time && findPastMeaning(time, getStoreNow(getState()));
    dispatch(handlePunchTypeClockStatusUpdate(clockStatus, lastPunchType, punchTime, SOURCE));
  };

const startReading = latestOnly();

export const readClockStatusFromMervane = (
  qin: string,
  storeId: string,
  isRecheck = false,
): FunctionAction<Promise<void>> =>
  forCurrentUser(async (dispatch, getState) => {
    const api = getMervaneApi();
    if (!api) {
      dispatch(ClockStatusActions.clockStatusReqFailure('Clock status API has not been initialized'));
      return;
    }
    if (isReading(getState())) return;

    const poll = ClockStatusSelectors.getClockStatusTimer(getState());
    const { isLatest } = startReading();
    dispatch(ClockStatusActions.clockStatusReqCreate({ qin, storeId }));
    const outcome = await fetchStorePunch(api, qin, storeId);

    if (!isLatest()) {
      // How the newer question ends is what counts. But on a slow line this one may bring the news first.
      if (typeof outcome !== 'string') dispatch(learnStorePunch(outcome));
    } else if (ClockStatusSelectors.getClockStatusReqCancelFlag(getState())) {
      dispatch(ClockStatusActions.clockStatusReqCancel(false));
      // The app was left and is back: its return found this read under way, and so made none of its own.
      const newPoll = ClockStatusSelectors.getClockStatusTimer(getState());
      if (newPoll !== null && newPoll !== poll) await dispatch(readClockStatusFromMervane(qin, storeId));
    } else if (typeof outcome === 'string') {
      // This has an open time clock read the day again, whose buttons rest meanwhile: not at every try.
      if (!isRecheck) dispatch(PunchActions.setLastUpdateSource(SOURCE));
      dispatch(ClockStatusActions.clockStatusReqFailure(outcome));
    } else {
      dispatch(
        ClockStatusActions.clockStatusReqSuccess(
          outcome,
          moment().format(LAST_CLOCK_STATUS_SUCCESS_TIME_FORMAT),
        ),
      );
      dispatch(learnStorePunch(outcome));
    }
  });

/** For a status in doubt, which does not wait for the poll. */
export const recheckClockStatus: FunctionAction<Promise<void>> = async (dispatch, getState) => {
  const qin = getValidQin(getState());
  const siteId = getValidSiteId(getState());
  if (qin && siteId) await dispatch(readClockStatusFromMervane(qin, siteId, true));
};

/** For somebody who waits for it: an older question may hang for long yet, and is not waited for either. */
export const recheckClockStatusNow: FunctionAction<Promise<void>> = dispatch => {
  dispatch(ClockStatusActions.clockStatusReqCancel(false));
  return dispatch(recheckClockStatus);
};

/** The answer to a read in flight, if there is one, is dropped when it arrives. */
export const cancelClockStatusRead = (): FunctionAction => (dispatch, getState) => {
  if (isReading(getState())) dispatch(ClockStatusActions.clockStatusReqCancel(true));
};
