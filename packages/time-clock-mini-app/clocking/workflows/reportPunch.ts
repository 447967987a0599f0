import { type FunctionAction, getStore } from '@velmora/global-store';
import { sound } from '@velmora/platform/sound';
import { recheckClockStatusNow } from '../../clockStatus/workflows/readClockStatus';
import { setIndeterminateClockStatus } from '../../clockStatus/workflows/updateClockStatus';
import { getMomentTimeString } from '../../shared/dates';
import { Status } from '../../shared/enums';
import { PunchType, punchTypes } from '../../shared/punchCodes';
import { ClockAppActions, ClockAppSelectors, type ModalMessageRecord } from '../../state/clockApp';
import { GlobalSelectors } from '../../state/globalSelectors';
import { modalMessages } from '../../state/modalMessages';
import { PunchLogActions } from '../../state/punchLog';
import { DlxSelectors } from '../../state/remoteConfig';
import {
  type ConfirmedPunch,
  type SendError,
  SendPunchActions,
  SendPunchSelectors,
} from '../../state/sendPunch';
import { TimeSelectors } from '../../state/time';
import { playSound } from '../sounds/playSound';

const SUCCESS_PATTERN = [400, 400];
const FAILURE_PATTERN = [100, 400, 100, 400, 100, 400, 100, 400];
const FAILURE_REPEATS = 3;

function vibrate(setting: unknown, fallback: readonly number[]) {
  const pattern = typeof setting === 'string' ? setting.split(',').map(Number) : fallback;
  sound.vibrate(pattern.every(Number.isFinite) ? pattern : fallback);
}

const standings = {
  [PunchType.ClockIn]: 'clocking.clockStatus.clockedIn',
  [PunchType.ClockOut]: 'clocking.clockStatus.clockedOut',
  [PunchType.MealStart]: 'clocking.clockStatus.onMeal',
  [PunchType.MealEnd]: 'clocking.clockStatus.clockedIn',
} as const;

const reportSuccess =
  (punch: ConfirmedPunch): FunctionAction =>
  (dispatch, getState) => {
    const { punchType, punchTime, foundAt } = punch;
    const state = getState();
    const zone = TimeSelectors.getTimeZone(state);
    if (punchType) {
      dispatch(
        ClockAppActions.setToastMessage(
          punchTime && zone
            ? [punchTypes[punchType], 'buttons.atText', getMomentTimeString(punchTime, zone)]
            : [standings[punchType]],
        ),
      );
    }
    const failure = SendPunchSelectors.getUnansweredPunch(state)?.message;
    if (failure) dispatch(ClockAppActions.withdrawModalMessage(failure));
    // While the day cannot be read, its button stays on offer. Whoever presses that again means the same punch. Without
    // its message nobody is waiting for news of it any more.
    dispatch(SendPunchActions.setUnansweredPunch(foundAt ? { ...punch, message: undefined } : null));
    if (GlobalSelectors.getHapticsState(state)) {
      vibrate(DlxSelectors.getSuccessNotificationTiming(state), SUCCESS_PATTERN);
      void playSound(true, punchType);
    }
    dispatch(PunchLogActions.resetPunchSummaryStatus());
  };

const reportFailure =
  (message: ModalMessageRecord): FunctionAction =>
  (dispatch, getState) => {
    dispatch(ClockAppActions.showModalMessage(message));
    if (message.isIndeterminateStatus) dispatch(setIndeterminateClockStatus(message.headerText));
    if (GlobalSelectors.getHapticsState(getState())) {
      vibrate(DlxSelectors.getFailureNotificationTiming(getState()), FAILURE_PATTERN);
      void playSound(false, null, FAILURE_REPEATS);
    }
  };

/** Without a word from the service, the punch may have counted or not. */
const describeFailedSend = (error?: SendError): ModalMessageRecord => ({
  ...modalMessages.punchSendFailure,
  isIndeterminateStatus: !error,
  ...(typeof error === 'object' && error),
});

/** Tells the associate how the attempt ended: by its sending, or by the message of the step that stopped it. */
export const handleSendPunchStatus =
  (status?: Status, error?: SendError, punch?: ConfirmedPunch): FunctionAction =>
  (dispatch, getState) => {
    if (punch && status === Status.succeeded) return dispatch(reportSuccess(punch));
    const message =
      status === Status.failed ? describeFailedSend(error) : ClockAppSelectors.getHeldMessage(getState());
    if (!message) return;
    if (punch && status === Status.failed)
      dispatch(SendPunchActions.setUnansweredPunch({ ...punch, message }));
    dispatch(reportFailure(message));
  };

/** A status that the message has put in doubt is asked for now, not half an hour later by the poll. */
export const closeMessage = (): FunctionAction => (dispatch, getState) => {
  const isInDoubt = ClockAppSelectors.getModalMessage(getState())?.isIndeterminateStatus;
  dispatch(ClockAppActions.hideModalMessage());
  if (isInDoubt) void dispatch(recheckClockStatusNow);
};

/** They wait for as long as the home tab is out of sight, as behind the PIN prompt. */
export function untilMessagesAreRead() {
  const { getState, subscribe } = getStore();
  const areRead = () =>
    !ClockAppSelectors.getShowModalMessage(getState()) &&
    ClockAppSelectors.getNextMessages(getState()).length === 0;
  return new Promise<void>(resolve => {
    if (areRead()) return resolve();
    const stop = subscribe(() => {
      if (!areRead()) return;
      stop();
      resolve();
    });
  });
}

export const showNextMessage = (): FunctionAction => (dispatch, getState) => {
  const [next] = ClockAppSelectors.getNextMessages(getState());
  if (next && !ClockAppSelectors.getShowModalMessage(getState()))
    dispatch(ClockAppActions.showModalMessage(next));
};
