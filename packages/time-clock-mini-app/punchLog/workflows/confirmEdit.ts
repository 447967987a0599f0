import type { Moment } from '@velmora/dates';
import { forCurrentUser } from '@velmora/global-store';
import { getPunchMicroserviceApi } from '../../services/apiMap';
import { sendApiSuccess, sendEvent } from '../../shared/logging';
import { ClockAppActions } from '../../state/clockApp';
import { modalMessages } from '../../state/modalMessages';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { getValidQin } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { findDay, startOfDayIn } from '../rules/days';
import { loadMonthQuietly, showSavedChange } from './loadMonth';
import { reportError, reportRefusal, SYSTEM_ERROR } from './reports';
import { isSheetOpen, tellRefusal } from './tellRefusal';

/** Accepts someone else's adjustment of a day. Gives true when its sheet can close. */
export const sendConfirmEdit = (day: Moment | null) =>
  forCurrentUser(async (dispatch, getState) => {
    const fail = (text: string) => {
      if (!day || isSheetOpen(getState(), day))
        return void dispatch(PunchLogActions.punchConfirmEditReqFailure(text));
      dispatch(PunchLogActions.resetPunchConfirmEdit());
      void dispatch(tellRefusal(day, text));
    };
    const api = getPunchMicroserviceApi();
    const qin = getValidQin(getState());
    const zone = TimeSelectors.getTimeZone(getState());
    if (!api) return fail('general.error');
    if (!qin) return void dispatch(ClockAppActions.setModalMessage(modalMessages.missingQinClocking));
    if (!zone || !day) return void dispatch(ClockAppActions.setModalMessage(modalMessages.timeZoneError));

    dispatch(PunchLogActions.punchConfirmEditReqCreate());
    try {
      const formattedDay = startOfDayIn(day, zone).toISOString();
      const { status, data } = await api.sendConfirmEditPostRequest(qin, formattedDay, zone);
      if (status !== 200 || !data) {
        reportRefusal('confirm_failed', `Punchlog Send Confirm Edit API failed with the response: ${status}`);
        return fail(SYSTEM_ERROR);
      }
      const held = PunchLogSelectors.getPunchLogSummary(getState()) ?? [];
      if (findDay(held, day)?.isEdited) dispatch(showSavedChange([day], { isEdited: false }));
      sendEvent('pl_confirm_success', { PunchlogSuccess: 'Punchlog Send Confirm Edit Api Success' });
      const inputPayload = JSON.stringify({ formattedDay, punchLogSummaryList: held });
      sendApiSuccess(
        'punchlog_confirm_success',
        { PunchlogSuccess: JSON.stringify(data), inputPayload },
        status,
      );
      dispatch(PunchLogActions.punchConfirmEditReqSuccess(status, 'Edit submitted success'));
      dispatch(ClockAppActions.setToastMessage(['clocking.punchAdjust.confirmEditSuccessMessage']));
      // Only the service can tell what may be done with the day from now on.
      void dispatch(loadMonthQuietly(day));
      return isSheetOpen(getState(), day);
    } catch (error) {
      reportError('confirm', 'Send Confirm Edit', error);
      return fail(SYSTEM_ERROR);
    }
  });
