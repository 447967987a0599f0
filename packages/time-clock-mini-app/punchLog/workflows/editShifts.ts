import type { Moment } from '@velmora/dates';
import { forCurrentUser } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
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
import { findDay } from '../rules/days';
import { transformPunchLogPunchToPunchUpdate } from '../rules/punchUpdates';
import { loadMonthQuietly, reloadAround, showSavedChange } from './loadMonth';
import { reportRefusal } from './reports';
import { isSheetOpen, tellRefusal } from './tellRefusal';

const GENERAL_ERROR = 'general.error';
const FAILED_WITH = 'Punchlog Add Edit Shift API failed with the response: ';

/** Sends the punches that were entered in the app, with the reason that is held. Gives the answer, if they were taken. */
const sendAddEditShift = (
  day: Moment,
  punches: readonly PunchRecord[],
  timeZone: string,
  shifts?: Shifts | null,
  numHoursWorked?: number,
) =>
  forCurrentUser(async (dispatch, getState): Promise<PunchEditAnswer | undefined> => {
    const fail = (text: string) => void dispatch(tellRefusal(day, text));
    const api = getPunchMicroserviceApi();
    const qin = getValidQin(getState());
    const siteId = getValidSiteId(getState());
    const reasonName = PunchLogSelectors.getAdjustedPunchReason(getState());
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
    try {
      const { status, data } = await api.sendUpdatePunchRequest(qin, update);
      if (!data) {
        reportRefusal('shift_edit_failed', FAILED_WITH + status);
        return fail(GENERAL_ERROR);
      }
      // Taken for "No punches to update", an answer without shifts would close the sheet on times that are not saved.
      if (!momentizeShiftObject(data.shifts, timeZone)) throw new Error('The shifts cannot be read');
      sendEvent('pl_shift_edit_success', { PunchlogShiftEditSuccess: 'Punchlog Add Edit Shift Api Success' });
      sendApiSuccess(
        'punchlog_shift_edit_success',
        { PunchlogSuccess: JSON.stringify(data), inputPayload: JSON.stringify(update) },
        status,
      );
      dispatch(PunchLogActions.punchEditReqSuccess(data.shifts, data.numHoursWorked));
      return data;
    } catch (error) {
      reportRefusal('shift_edit_error', FAILED_WITH + errorMessage(error));
      const refusal = readClockError(error);
      if (refusal?.bodyText1)
        return fail([refusal.bodyText1, refusal.minutes, refusal.bodyText2].filter(Boolean).join('-'));
      fail(GENERAL_ERROR);
      // Without a word from the service, the edit may have counted all the same.
      void dispatch(loadMonthQuietly(day));
      return undefined;
    }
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

const reachesOtherDays = (punches: readonly PunchRecord[], day: Moment) =>
  punches.some(
    ({ isPhantomPunch, punchTime, prevPunchTime }) =>
      isPhantomPunch || [punchTime, prevPunchTime].some(time => time && !isSameDay(time, day)),
  );

/** Saves a day's added and changed punches. Gives true once its sheet can close; a refusal has been told. */
export const handleAddEditShifts = (day: Moment | null, punches: readonly PunchRecord[]) =>
  forCurrentUser(async (dispatch, getState) => {
    const zone = GlobalSelectors.getTimeZoneId(getState());
    if (PunchLogSelectors.getPunchEditStatus(getState()) === Status.loading) return;
    if (!day) return void dispatch(PunchLogActions.punchEditReqFailure('clocking.punchEdit.error.date'));
    if (!zone)
      return void dispatch(PunchLogActions.punchEditReqFailure(modalMessages.timeZoneError.headerText));

    const entry = findDay(PunchLogSelectors.getPunchLogSummary(getState()), day);
    const answer = await dispatch(sendAddEditShift(day, punches, zone, entry?.shifts, entry?.numHoursWorked));
    if (!answer) return;

    // Shown in the zone of all other days, also at a store whose configuration names a wrong one.
    const shifts = momentizeShiftObject(answer.shifts, TimeSelectors.getTimeZone(getState()) ?? zone);
    if (shifts) {
      dispatch(updatePunchLogSummaryShifts(shifts, day, answer.numHoursWorked));
      // An edit of any day can change the last punch, and with it the clock status and the buttons on offer.
      void dispatch(getCurrentDayPunches());
      // The answer tells only this day, and a night shift has hours on two.
      const known = [...punches, ...(entry?.shifts?.flatMap(flattenShiftPunches) ?? [])];
      if (entry?.isEdited || reachesOtherDays(known, day)) dispatch(reloadAround(day));
    }
    dispatch(ClockAppActions.setToastMessage([`clocking.punchEdit.${shifts ? 'success' : 'noUpdate'}`]));
    return isSheetOpen(getState(), day);
  });
