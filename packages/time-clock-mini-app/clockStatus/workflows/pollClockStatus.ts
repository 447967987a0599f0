import { moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser, hasValidValue } from '@velmora/global-store';
import { numberOf } from '@velmora/platform/http';
import { readTime } from '../../shared/dates';
import { LAST_CLOCK_STATUS_SUCCESS_TIME_FORMAT } from '../../shared/timeFormats';
import { ClockStatusActions, ClockStatusSelectors } from '../../state/clockStatus';
import { GlobalSelectors } from '../../state/globalSelectors';
import { DlxDefaults, DlxSelectors } from '../../state/remoteConfig';
import { cancelClockStatusRead, readClockStatusFromMervane } from './readClockStatus';

/** A timer that is given more runs out at once. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

/** Reads the status unless that has just been done: people switch between apps all the time. */
const getClockStatusWithGrace =
  (qin: string, storeId: string): FunctionAction<Promise<void>> =>
  async (dispatch, getState) => {
    const graceSec = numberOf(DlxSelectors.getClockStatusForegroundGraceSec(getState()));
    if (graceSec === undefined) return;
    const lastRead = readTime(
      ClockStatusSelectors.getLastClockStatusCheckSuccess(getState()),
      LAST_CLOCK_STATUS_SUCCESS_TIME_FORMAT,
    );
    // A device whose clock was set back finds its last read in the future.
    if (lastRead && Math.abs(moment().diff(lastRead, 'seconds')) < graceSec) return;
    await dispatch(readClockStatusFromMervane(qin, storeId));
  };

export const stopClockStatusTimer = (): FunctionAction => (dispatch, getState) => {
  const timer = ClockStatusSelectors.getClockStatusTimer(getState());
  if (timer === null) return;
  clearInterval(timer);
  dispatch(cancelClockStatusRead());
  dispatch(ClockStatusActions.stopClockStatusTimer());
};

export const startClockStatusTimer =
  (qin: string, storeId: string): FunctionAction =>
  (dispatch, getState) => {
    dispatch(stopClockStatusTimer());
    const configured = numberOf(DlxSelectors.getClockStatusPollIntervalSec(getState())) ?? 0;
    const seconds = configured > 0 ? configured : DlxDefaults.timeClock.clockStatusPollIntervalSec;
    const timer = setInterval(
      () => dispatch(readClockStatusFromMervane(qin, storeId)),
      Math.min(seconds * 1000, LONGEST_TIMER_MS),
    );
    dispatch(ClockStatusActions.startClockStatusTimer(timer));
  };

const getClockStatusThenStartTimer = (qin: string, storeId: string) =>
  forCurrentUser(async dispatch => {
    await dispatch(getClockStatusWithGrace(qin, storeId));
    dispatch(startClockStatusTimer(qin, storeId));
  });

/** The same for whoever is signed in, if the directory knows their associate number and store. */
export const followClockStatus = (): FunctionAction<Promise<void>> => async (dispatch, getState) => {
  const qin = GlobalSelectors.getQin(getState());
  const storeId = GlobalSelectors.getSiteId(getState());
  if (hasValidValue(qin) && hasValidValue(storeId))
    await dispatch(getClockStatusThenStartTimer(qin, storeId));
};
