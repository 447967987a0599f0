import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { YEAR_MONTH } from '../../shared/timeFormats';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { getStoreNow } from '../../state/selectors';
import { arrangeShift } from '../rules/shiftTimes';
import { findOtherHalves, isEntered, type PunchLists } from '../rules/wholeShift';
import { loadMonthQuietly } from './loadMonth';
import { SYSTEM_ERROR } from './reports';

/**
 * A shift that runs over midnight stands on the cards of two days, and the other one's month may not be held. Gives
 * whether all that can be had of the shifts is here; else the sheet says why not, if it is still shown.
 */
export const loadOtherHalves = (shifts: PunchLists, day: Moment, isShown: () => boolean) =>
  forCurrentUser(async (dispatch, getState) => {
    const asked: string[] = [];
    for (;;) {
      const halves = findOtherHalves(PunchLogSelectors.getPunchLogSummary(getState()) ?? [], day, shifts);
      const missing = halves
        .flatMap(({ missing: days }, index) => (shifts[index]?.some(isEntered) ? days : []))
        .find(other => !asked.includes(other.format(YEAR_MONTH)));
      if (!missing) return true;
      asked.push(missing.format(YEAR_MONTH));
      dispatch(PunchLogActions.punchEditReqCreate());
      const failure = await dispatch(loadMonthQuietly(missing));
      if (!isShown()) return false;
      dispatch(
        failure ? PunchLogActions.punchEditReqFailure(SYSTEM_ERROR) : PunchLogActions.punchEditReqReset(),
      );
      if (failure) return false;
    }
  });

/** The shifts of a day's card, each with the times that are meant by what was entered there. */
export const arrangeShifts =
  (shifts: PunchLists, day: Moment): FunctionAction<ReturnType<typeof arrangeShift>[]> =>
  (_dispatch, getState) => {
    // The server time that is held is up to a minute old.
    const now = getStoreNow(getState()).add(1, 'minute');
    const halves = findOtherHalves(PunchLogSelectors.getPunchLogSummary(getState()) ?? [], day, shifts);
    return shifts.map((punches, index) => arrangeShift(punches, day, now, halves[index]));
  };
