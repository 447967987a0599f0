import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { loadAssignedShifts } from '@velmora/schedule-mini-app/data';
import { isUserAvailable } from '@velmora/sso-connector';
import { setIndeterminateClockStatus } from '../../clockStatus/workflows/updateClockStatus';
import { getClockConfig } from '../../serverTime/workflows/clockConfig';
import { checkKorvaniTimeLoaded, getKorvaniTimeThenStartTimer } from '../../serverTime/workflows/serverClock';
import { Status } from '../../shared/enums';
import { ClockStatus, PunchType } from '../../shared/punchCodes';
import {
  ClockAppActions,
  ClockAppSelectors,
  type ModalMessageRecord,
  type PunchOrigin,
} from '../../state/clockApp';
import { GlobalSelectors } from '../../state/globalSelectors';
import { modalMessages } from '../../state/modalMessages';
import { PunchSelectors } from '../../state/punch';
import { getIsUserMinor, getStoreTime } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { getCurrentDayPunches } from '../../todaysPunches/loadPunches';
import { isScheduledCheck } from '../rules/scheduleCheck';
import { waitAtMost } from './waitAtMost';

const showInstead =
  (message: ModalMessageRecord): FunctionAction =>
  dispatch => {
    dispatch(ClockAppActions.punchDialogCancel());
    dispatch(ClockAppActions.showModalMessage(message));
  };

const loadNewDay: FunctionAction<Promise<unknown>> = dispatch =>
  Promise.all([
    dispatch(getCurrentDayPunches()),
    dispatch(getKorvaniTimeThenStartTimer()),
    dispatch(getClockConfig()),
  ]);

/** Gives whether the punch is still wanted afterwards: leaving the app meanwhile cancels it. */
const waitForNewDay = (punchType: PunchType) =>
  forCurrentUser(async (dispatch, getState) => {
    dispatch(ClockAppActions.setPunchType(punchType));
    dispatch(ClockAppActions.setDiffDayFlag(true));
    await dispatch(loadNewDay);
    dispatch(ClockAppActions.setDiffDayFlag(false));
    return ClockAppSelectors.getPunchType(getState()) === punchType;
  });

const SCHEDULE_WAIT_MS = 3000;

/** Right after a sign-in the shifts may still be on their way, and without them the rules find nobody scheduled. */
const waitForSchedule = () =>
  forCurrentUser(async (dispatch, getState) => {
    if (GlobalSelectors.getSchedule(getState()) || ClockAppSelectors.getLoading(getState())) return;
    dispatch(ClockAppActions.setLoading(true));
    await waitAtMost(SCHEDULE_WAIT_MS, dispatch(loadAssignedShifts()));
    dispatch(ClockAppActions.setLoading(false));
  });

/** Opens the confirmation sheet for a punch at the server's time, or shows the reason why not. */
const initPunchDialogWithType = (punchType: PunchType, source: PunchOrigin) =>
  forCurrentUser(async (dispatch, getState) => {
    if (source === 'widget') await dispatch(checkKorvaniTimeLoaded());
    const pressedAt = getStoreTime(getState());
    const zone = TimeSelectors.getTimeZone(getState());
    if (!pressedAt) {
      if (!(await isUserAvailable())) return dispatch(showInstead(modalMessages.signedOutElsewhere));
      dispatch(setIndeterminateClockStatus('No Korvani time'));
      return dispatch(showInstead(modalMessages.noKorvaniTime));
    }
    if (!zone) return dispatch(showInstead(modalMessages.timeZoneError));

    const heldDay = PunchSelectors.getShiftDate(getState());
    if (heldDay && heldDay.dayOfYear() !== pressedAt.dayOfYear()) {
      if (source === 'widget') void dispatch(loadNewDay);
      else if (!(await dispatch(waitForNewDay(punchType)))) return;
    } else if (source === 'widget' && PunchSelectors.getIsLastPunchPushed(getState())) {
      // A push tells no time. Counted from a late one, the rest between two shifts would have only just begun.
      void dispatch(getCurrentDayPunches());
    }

    if (punchType === PunchType.ClockIn) await dispatch(waitForSchedule());
    const state = getState();
    const now = getStoreTime(state) ?? pressedAt;
    // An adult is only warned. A minor meets stricter rules on confirming.
    const deservesWarning = punchType === PunchType.ClockIn && !getIsUserMinor(state);
    if (deservesWarning && !isScheduledCheck(GlobalSelectors.getSchedule(state), now, zone)) {
      dispatch(showInstead(modalMessages.scheduleCheck));
      dispatch(ClockAppActions.setPunchSource(source));
    } else {
      dispatch(ClockAppActions.punchDialogCreate(punchType, now, source));
    }
  });

/** The home card loads no time by itself: most people who see it do not punch. */
export const clockInFromWidget = () =>
  forCurrentUser(async (dispatch, getState) => {
    if (TimeSelectors.getClockConfigStatus(getState()) === Status.idle) await dispatch(getClockConfig());
    if (TimeSelectors.getKorvaniTimeStatus(getState()) === Status.idle)
      await dispatch(getKorvaniTimeThenStartTimer());
    await dispatch(initPunchDialogWithType(PunchType.ClockIn, 'widget'));
  });

/** A button of the time clock screen. Where half of a meal is missing, that half is offered first. */
export const punchFromScreen =
  (punchType: PunchType): FunctionAction<Promise<void>> =>
  async (dispatch, getState) => {
    const meal = PunchSelectors.getShifts(getState())?.at(-1)?.meals.at(-1);
    if (meal && GlobalSelectors.getClockStatus(getState()) !== ClockStatus.Indeterminate) {
      const isOnMeal = !!meal.mealStart.punchTime && !meal.mealEnd.punchTime;
      if (punchType === PunchType.MealEnd && !isOnMeal)
        return dispatch(showInstead(modalMessages.missingMealStart));
      if (punchType === PunchType.ClockOut && isOnMeal)
        return dispatch(showInstead(modalMessages.missingMealEnd));
    }
    await dispatch(initPunchDialogWithType(punchType, 'screen'));
  };

/** Prepares the punch that a message's button offers. The sheet opens once the message has gone. */
export const takeOfferedPunch =
  ({ buttonFunction, clockAction }: ModalMessageRecord): FunctionAction =>
  (dispatch, getState) => {
    if (!buttonFunction) return;
    dispatch(buttonFunction);
    dispatch(ClockAppActions.setPunchType(clockAction || null));
    dispatch(ClockAppActions.setPunchTime(getStoreTime(getState())));
    dispatch(ClockAppActions.setPunchSource(ClockAppSelectors.getPunchSource(getState()) ?? 'screen'));
  };

/** Shows the sheet for the held punch, unless that was cancelled while another overlay was open. */
export const resumePunchDialog = (): FunctionAction => (dispatch, getState) => {
  if (ClockAppSelectors.getPunchType(getState())) dispatch(ClockAppActions.setShowDialog(true));
};
