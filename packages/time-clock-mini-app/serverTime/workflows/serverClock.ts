import { type FunctionAction, forCurrentUser, type GlobalState } from '@velmora/global-store';
import { numberOf } from '@velmora/platform/http';
import { getKorvaniTimeApi } from '../../services/apiMap';
import { defaultTimeout } from '../../services/endpoints';
import { getMomentTimeString } from '../../shared/dates';
import { sendApiFailureError, sendError, sendNonFatalLogs } from '../../shared/logging';
import { ClockAppActions } from '../../state/clockApp';
import { PunchActions, PunchSelectors } from '../../state/punch';
import { PunchLogActions } from '../../state/punchLog';
import { DlxDefaults, DlxSelectors } from '../../state/remoteConfig';
import { TimeActions, TimeSelectors } from '../../state/time';
import { getClockConfig } from './clockConfig';

const FAILURE_EVENT = 'get_korvani_time_failure';
const NO_ANSWER = 'Did not get response from Korvani Time API';
const MIDNIGHT = '12:00am';
const TICK_MS = 1000;
const MINUTE_MS = 60_000;
const HARMLESS_JUMP_MS = 10_000;

let timer: ReturnType<typeof setInterval> | undefined;
let lastShown = 'N/A';
/** The device's time when the held server time arrived. A failed refresh moves neither, so the clock runs on. */
let fetchedAt = { clock: 0, stopwatch: 0 };

/** The server time to the millisecond; the state has it to the minute. Null while none is held. */
export function readServerClock(state: GlobalState) {
  const base = TimeSelectors.getKorvaniServerTime(state);
  return base === null ? null : base + Date.now() - fetchedAt.clock;
}

/** The device's clock was set, or its stopwatch stood still while it slept. There is no telling which. */
function hasDeviceClockJumped() {
  const byClock = Date.now() - fetchedAt.clock;
  const byStopwatch = performance.now() - fetchedAt.stopwatch;
  return Math.abs(byClock - byStopwatch) > HARMLESS_JUMP_MS;
}

const setServerClock =
  (serverTime: number): FunctionAction =>
  dispatch => {
    fetchedAt = { clock: Date.now(), stopwatch: performance.now() };
    dispatch(TimeActions.timeReqSuccess(serverTime));
  };

export const getKorvaniTime = (isQuiet = false): FunctionAction<Promise<void>> =>
  forCurrentUser(async dispatch => {
    const fail = (text: string) => void dispatch(TimeActions.timeReqFailure(text));
    const api = getKorvaniTimeApi();
    if (!api) return fail('Korvani Time Api has not been initialized');

    if (!isQuiet) dispatch(TimeActions.createTimeReq());
    try {
      const askedAt = Date.now();
      const { status, data } = await api.getKorvaniTime();
      // Only an answer that waited for a sleeping device outlives the time-out, and it tells the time of back then.
      if (Date.now() - askedAt > defaultTimeout) return dispatch(getKorvaniTime(isQuiet));
      if (status !== 200) {
        const errReason = `Korvani Time API request failed with status: ${status}`;
        sendError(FAILURE_EVENT, { message: 'get_korvani_time_non_200', responseCode: status, errReason });
        return fail(errReason);
      }
      const serverTime = numberOf(data?.utcDate);
      if (!serverTime) {
        sendError(FAILURE_EVENT, {
          message: 'get_korvani_time_no_response',
          responseCode: status,
          errReason: data,
        });
        return fail(NO_ANSWER);
      }
      dispatch(setServerClock(serverTime));
    } catch (error) {
      const message = 'Korvani Time API Failed';
      sendNonFatalLogs(message);
      sendApiFailureError(FAILURE_EVENT, error, message);
      fail(NO_ANSWER);
    }
  });

const startOfMinute = (time: number) => time - (time % MINUTE_MS);

function isRefreshDue(state: GlobalState, now: number) {
  const seconds =
    numberOf(DlxSelectors.getKorvaniTimeRefreshSec(state)) ?? DlxDefaults.timeClock.korvaniTimeRefreshSec;
  return (
    startOfMinute(now) - startOfMinute(TimeSelectors.getKorvaniServerTime(state) ?? now) >= seconds * 1000
  );
}

/** A device that was away at midnight never shows it, and still takes yesterday's punches for today's. */
function hasMissedMidnight(state: GlobalState, now: number) {
  const source = PunchSelectors.getLastUpdateSource(state);
  const seemCurrent = source === 'zq' || source === 'local';
  return seemCurrent && !!PunchSelectors.getShiftDate(state)?.isBefore(now, 'day');
}

/** Every second, but the store hears of it only when the minute on the screens changes. */
const tick: FunctionAction = (dispatch, getState) => {
  if (hasDeviceClockJumped()) {
    dispatch(dropServerClock());
    void dispatch(getKorvaniTimeThenStartTimer());
    return;
  }
  const state = getState();
  const now = readServerClock(state);
  const shown = getMomentTimeString(now, TimeSelectors.getTimeZone(state));
  if (now === null || shown === lastShown) return;

  lastShown = shown;
  if (isRefreshDue(state, now)) void dispatch(getKorvaniTimeThenStartTimer());
  dispatch(TimeActions.korvaniTimeTick(now));
  if (shown === MIDNIGHT || hasMissedMidnight(state, now)) {
    dispatch(PunchActions.setLastUpdateSource('midnight'));
    dispatch(PunchLogActions.resetPunchSummaryStatus());
  }
};

export function stopKorvaniTimeTimer() {
  clearInterval(timer);
  timer = undefined;
}

/** For when the device can no longer vouch for the time. A half-made punch goes too: it carries that time. */
export const dropServerClock = (): FunctionAction => dispatch => {
  dispatch(TimeActions.clearKorvaniTime());
  stopKorvaniTimeTimer();
  dispatch(ClockAppActions.punchDialogCancel());
};

const startKorvaniTimeTimer: FunctionAction = (dispatch, getState) => {
  if (TimeSelectors.getKorvaniServerTime(getState()) === null) return;
  stopKorvaniTimeTimer();
  timer = setInterval(() => dispatch(tick), TICK_MS);
};

const loadTimeThenStartTimer = (isQuiet: boolean) =>
  forCurrentUser(async (dispatch, getState) => {
    await dispatch(getKorvaniTime(isQuiet));
    if (!TimeSelectors.getTimeZone(getState())) await dispatch(getClockConfig(undefined, isQuiet));
    dispatch(startKorvaniTimeTimer);
  });

export const getKorvaniTimeThenStartTimer = () => loadTimeThenStartTimer(false);
/** Shows only when it has succeeded. Until then nobody sees a spinner come and go. */
export const retryKorvaniTime = () => loadTimeThenStartTimer(true);

/** Gives the server time, fetched first when none is held; null when that fails. */
export const checkKorvaniTimeLoaded =
  (): FunctionAction<Promise<number | null>> => async (dispatch, getState) => {
    if (TimeSelectors.getKorvaniTime(getState()) === null) await dispatch(getKorvaniTimeThenStartTimer());
    return TimeSelectors.getKorvaniTime(getState());
  };
