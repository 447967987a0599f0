/*
 * Accepts an adjusted day at the service by way of the outbox, then brings the held month into
 * line. The client, the associate's number, the zone and the day are checked before the request
 * counts as started, so an early exit leaves no loading state behind. Once delivered, the held day
 * loses its edited mark, the sheet hears of it only while it is shown, and the month is loaded
 * again without waiting for it.
 */
import type { Moment } from '@velmora/dates';
import { forCurrentUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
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
import { notSaved, punchesOf } from './unsentPunches';

/** Accepts someone else's adjustment of a day. Gives whether the service has taken it. */
export const sendConfirmEdit = (day: Moment | null, isShown: () => boolean) =>
  forCurrentUser(async (dispatch, getState) => {
    const fail = (text: string) => void dispatch(PunchLogActions.punchConfirmEditReqFailure(text));
    const api = getPunchMicroserviceApi();
    const qin = getValidQin(getState());
    const zone = TimeSelectors.getTimeZone(getState());
    if (!api) return fail('general.error');
    if (!qin) return void dispatch(ClockAppActions.setModalMessage(modalMessages.missingQinClocking));
    if (!zone || !day) return void dispatch(ClockAppActions.setModalMessage(modalMessages.timeZoneError));

    dispatch(PunchLogActions.punchConfirmEditReqCreate());
    // The day goes out as an instant in UTC: a day that starts at midnight five hours behind UTC
    // is sent as 05:00.
    const formattedDay = startOfDayIn(day, zone).toISOString();
    const delivery = await deliver({
      ...punchesOf(day),
      async send() {
        const answer = await api.sendConfirmEditPostRequest(qin, formattedDay, zone).catch(error => {
          reportError('confirm', 'Send Confirm Edit', error);
          throw error;
        });
        // Thrown, so that the outbox sees a failure. The catch above hangs on the request alone
        // and does not report this one a second time.
        if (answer.status === 200 && answer.data) return answer;
        const text = `Punchlog Send Confirm Edit API failed with the response: ${answer.status}`;
        reportRefusal('confirm_failed', text);
        throw new Error(text);
      },
      shownHere: isShown,
      tell() {
        if (isShown()) fail(SYSTEM_ERROR);
        return notSaved(SYSTEM_ERROR);
      },
    });
    // Without a delivery the result is undefined, which callers read as not taken.
    if (!delivery) return;

    const { status, data } = delivery.answer;
    // Read after the wait, since the held days may have changed while the request was under way.
    const held = PunchLogSelectors.getPunchLogSummary(getState()) ?? [];
    if (findDay(held, day)?.isEdited) dispatch(showSavedChange([day], { isEdited: false }));
    sendEvent('pl_confirm_success', { PunchlogSuccess: 'Punchlog Send Confirm Edit Api Success' });
    const inputPayload = JSON.stringify({ formattedDay, punchLogSummaryList: held });
    sendApiSuccess(
      'punchlog_confirm_success',
      { PunchlogSuccess: JSON.stringify(data), inputPayload },
      status,
    );
    if (isShown()) dispatch(PunchLogActions.punchConfirmEditReqSuccess(status, 'Edit submitted success'));
    dispatch(ClockAppActions.setToastMessage(['clocking.punchAdjust.confirmEditSuccessMessage']));
    // Only the service can tell what may be done with the day from now on.
    void dispatch(loadMonthQuietly(day));
    return true;
  });
