import { inLanguage, type Moment } from '@velmora/dates';
import { forCurrentUser, type GlobalState } from '@velmora/global-store';
import { getLanguage } from '@velmora/texts';
import { isSameDay } from '../../shared/dates';
import { FULL_MONTH_DAY } from '../../shared/timeFormats';
import { ClockAppActions } from '../../state/clockApp';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { getIsPunching } from '../../state/selectors';
import { isTextKey, t } from '../../texts';

const RETRY_MS = 1000;

const SHEETS = [
  PunchLogSelectors.getShowAddShiftDialog,
  PunchLogSelectors.getShowEditShiftDialog,
  PunchLogSelectors.getShowReviewAdjustmentsDialog,
  PunchLogSelectors.getShowConfirmDialog,
];

/** Leaving the punch log closes the sheet that a day is changed in, also while it is saving. */
export function isSheetOpen(state: GlobalState, day: Moment) {
  const selected = PunchLogSelectors.getSelectedDay(state);
  return SHEETS.some(isShown => isShown(state)) && !!selected && isSameDay(selected, day);
}

/** Says why a day's punches were not saved: in their sheet, or wherever the associate has gone since. */
export const tellRefusal = (day: Moment, text: string) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    if (isSheetOpen(getState(), day)) return void dispatch(PunchLogActions.punchEditReqFailure(text));
    // Any message stops a punch under way.
    while (isSameUser() && getIsPunching(getState()))
      await new Promise(resolve => setTimeout(resolve, RETRY_MS));
    dispatch(
      ClockAppActions.showModalMessage({
        headerText: t('clocking.punchEdit.notSaved', {
          day: inLanguage(day, getLanguage()).format(FULL_MONTH_DAY),
        }),
        bodyText1: text
          .split('-')
          .map(part => (isTextKey(part) ? t(part) : part))
          .join(' '),
      }),
    );
  });
