import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { errorMessage } from '@velmora/logger';
import { isHttpError } from '@velmora/platform/http';
import { getPunchMicroserviceApi } from '../../services/apiMap';
import { readClockError } from '../../services/clockError';
import type { PunchEditAnswer } from '../../services/punchLogFormats';
import { momentizeShiftObject } from '../../services/serviceShifts';
import { isSameDay } from '../../shared/dates';
import { Status } from '../../shared/enums';
import { sendApiSuccess, sendEvent } from '../../shared/logging';
import type { PunchRecord } from '../../shared/punchCodes';
import { flattenShiftPunches, type Shifts } from '../../shared/shifts';
import { JSON_STRING_NO_MS_TZ } from '../../shared/timeFormats';
import { ClockAppActions } from '../../state/clockApp';
import { GlobalSelectors } from '../../state/globalSelectors';
import { modalMessages } from '../../state/modalMessages';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { getValidQin, getValidSiteId } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { getCurrentDayPunches } from '../../todaysPunches/loadPunches';
import { dayAfter, dayBefore, findDay } from '../rules/days';
import { transformPunchLogPunchToPunchUpdate } from '../rules/punchUpdates';
import { findOtherHalves } from '../rules/wholeShift';
import { getAssociatePunchDetails } from './loadDay';
import { loadMonthQuietly, reloadDays, showSavedChange } from './loadMonth';
import { reportRefusal } from './reports';
import { notSaved, punchesOf } from './unsentPunches';

const CONFLICT = 409;
const FAILED_WITH = 'Punchlog Add Edit Shift API failed with the response: ';

/** Why an edit was not taken, for people: text keys and numbers, joined by "-". */
function reasonOf(error: unknown, isOtherSheetDue: boolean) {
  const refusal = readClockError(error);
  if (refusal?.bodyText1)
    return [refusal.bodyText1, refusal.minutes, refusal.bodyText2].filter(Boolean).join('-');
  if (isOtherSheetDue) return 'clocking.punchEdit.error.adjusted';
  const hasChanged = isHttpError(error) && Number(error.code) === CONFLICT;
  return hasChanged ? 'clocking.punchEdit.error.changed' : 'general.error';
}

/** Loads what the service knows after a failed edit: perhaps a punch was changed elsewhere, or the edit has counted. */
const reloadAfter =
  (error: unknown, day: Moment, isReview: boolean): FunctionAction<Promise<unknown>> =>
  async dispatch => {
    const isRefused = isHttpError(error) && Number(error.code) < 500;
    const reload = dispatch(loadMonthQuietly(day));
    // Whoever sends a refused edit again does so from the punches as they are now.
    if (!isRefused) return;
    if (isReview) await dispatch(getAssociatePunchDetails(day));
    await reload;
  };

/** Sends the punches that were entered in the app, with the reason that is held. Gives the answer, if they were taken. */
const sendAddEditShift = (
  day: Moment,
  punches: readonly PunchRecord[],
  timeZone: string,
  isShown: () => boolean,
  shifts?: Shifts | null,
  numHoursWorked?: number,
) =>
  forCurrentUser(async (dispatch, getState): Promise<PunchEditAnswer | undefined> => {
    const fail = (text: string) => void dispatch(PunchLogActions.punchEditReqFailure(text));
    const api = getPunchMicroserviceApi();
    const qin = getValidQin(getState());
    const siteId = getValidSiteId(getState());
    const reasonName = PunchLogSelectors.getAdjustedPunchReason(getState());
    const isReview = PunchLogSelectors.getShowReviewAdjustmentsDialog(getState());
    if (!qin) return fail(modalMessages.missingQinClocking.headerText);
    if (!api) return fail(modalMessages.systemError.headerText);
    if (!siteId) return fail(modalMessages.missingStoreNumberClocking.headerText);
    if (!reasonName) return fail('clocking.punchAdjustReasons.invalid');

    const entered = punches.filter(punch => punch.punchTime && punch.isLocalPunch);
    if (entered.length === 0) {
      dispatch(PunchLogActions.punchEditReqSuccess());
      return {};
    }

    const update = {
      date: day.format(JSON_STRING_NO_MS_TZ),
      punches: transformPunchLogPunchToPunchUpdate(entered, siteId),
      reasonName,
      shifts: shifts ?? [],
      timeZone,
      numHoursWorked,
    };

    dispatch(PunchLogActions.punchEditReqCreate());
    const delivery = await deliver({
      ...punchesOf(day),
      async send() {
        let event = 'shift_edit_error';
        try {
          const { status, data } = await api.sendUpdatePunchRequest(qin, update);
          if (!data) {
            event = 'shift_edit_failed';
            throw new Error(String(status));
          }
          // Taken for "No punches to update", an answer without shifts would close the sheet on times that are not saved.
          if (!momentizeShiftObject(data.shifts, timeZone)) throw new Error('The shifts cannot be read');
          sendEvent('pl_shift_edit_success', {
            PunchlogShiftEditSuccess: 'Punchlog Add Edit Shift Api Success',
          });
          sendApiSuccess(
            'punchlog_shift_edit_success',
            { PunchlogSuccess: JSON.stringify(data), inputPayload: JSON.stringify(update) },
            status,
          );
          return data;
        } catch (error) {
          reportRefusal(event, FAILED_WITH + errorMessage(error));
          await dispatch(reloadAfter(error, day, isReview && isShown()));
          throw error;
        }
      },
      shownHere: isShown,
      tell(error) {
        // An adjusted day takes only a review, and any other day only an edit.
        const isAdjusted = !!findDay(PunchLogSelectors.getPunchLogSummary(getState()), day)?.isEdited;
        const reason = reasonOf(error, isAdjusted !== isReview);
        if (isShown()) fail(reason);
        return notSaved(reason);
      },
    });
    if (delivery && isShown())
      dispatch(PunchLogActions.punchEditReqSuccess(delivery.answer.shifts, delivery.answer.numHoursWorked));
    return delivery?.answer;
  });

const updatePunchLogSummaryShifts = (shifts: Shifts, day: Moment, numHoursWorked?: number | null) => {
  const hasPunches = shifts.length > 0;
  return showSavedChange([day], {
    shifts,
    hasPunches,
    isEditable: hasPunches,
    isEdited: false,
    ...(numHoursWorked || !hasPunches ? { numHoursWorked: numHoursWorked ?? 0 } : {}),
  });
};

const findOtherTimes = (punches: readonly PunchRecord[], day: Moment) =>
  punches
    .flatMap(({ punchTime, prevPunchTime }) => [punchTime, prevPunchTime])
    .filter(time => !!time && !isSameDay(time, day)) as Moment[];

/**
 * Saves a day's added and changed punches. Gives whether they are saved; else it has been told why: by the sheet that
 * sent them while that shows them, and otherwise by the notice above all screens.
 */
export const handleAddEditShifts = (
  day: Moment | null,
  punches: readonly PunchRecord[],
  isShown: () => boolean,
) =>
  forCurrentUser(async (dispatch, getState) => {
    const zone = GlobalSelectors.getTimeZoneId(getState());
    if (PunchLogSelectors.getPunchEditStatus(getState()) === Status.loading) return;
    if (!day) return void dispatch(PunchLogActions.punchEditReqFailure('clocking.punchEdit.error.date'));
    if (!zone)
      return void dispatch(PunchLogActions.punchEditReqFailure(modalMessages.timeZoneError.headerText));

    const days = PunchLogSelectors.getPunchLogSummary(getState()) ?? [];
    const entry = findDay(days, day);
    const held = entry?.shifts?.map(flattenShiftPunches) ?? [];
    const halves = findOtherHalves(days, day, held).flatMap(({ before, after }) => [...before, ...after]);
    const answer = await dispatch(
      sendAddEditShift(day, punches, zone, isShown, entry?.shifts, entry?.numHoursWorked),
    );
    if (!answer) return;

    // Shown in the zone of all other days, also at a store whose configuration names a wrong one.
    const shifts = momentizeShiftObject(answer.shifts, TimeSelectors.getTimeZone(getState()) ?? zone);
    if (shifts) {
      dispatch(updatePunchLogSummaryShifts(shifts, day, answer.numHoursWorked));
      // An edit of any day can change the last punch, and with it the clock status and the buttons on offer.
      void dispatch(getCurrentDayPunches());
      // The answer tells only this day, and a night shift has hours on two.
      const known = [...punches, ...held.flat(), ...halves];
      const others = findOtherTimes(known, day);
      if (entry?.isEdited || others.length > 0 || known.some(punch => punch.isPhantomPunch))
        dispatch(reloadDays([dayBefore(day), dayAfter(day), ...others]));
    }
    dispatch(ClockAppActions.setToastMessage([`clocking.punchEdit.${shifts ? 'success' : 'noUpdate'}`]));
    return true;
  });
