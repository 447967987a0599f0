import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { getPunchMicroserviceApi } from '../../services/apiMap';
import { readClockError } from '../../services/clockError';
import { momentizeShiftObject } from '../../services/serviceShifts';
import { Status } from '../../shared/enums';
import { sendApiSuccess, sendEvent } from '../../shared/logging';
import type { PunchRecord } from '../../shared/punchCodes';
import type { Shifts } from '../../shared/shifts';
import { JSON_STRING_NO_MS_TZ } from '../../shared/timeFormats';
import { ClockAppActions } from '../../state/clockApp';
import { GlobalSelectors } from '../../state/globalSelectors';
import { modalMessages } from '../../state/modalMessages';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { getValidQin, getValidSiteId } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { getCurrentDayPunches } from '../../todaysPunches/loadPunches';
import { changeDays, findDay } from '../rules/days';
import { transformPunchLogPunchToPunchUpdate } from '../rules/punchUpdates';
import { loadMonthQuietly } from './loadMonth';
import { reportRefusal } from './reports';

const GENERAL_ERROR = 'general.error';
const FAILED_WITH = 'Punchlog Add Edit Shift API failed with the response: ';

/** Sends the punches that were entered in the app, with the reason that is held. */
const sendAddEditShift = (
  day: Moment,
  punches: readonly PunchRecord[],
  timeZone: string,
  shifts?: Shifts | null,
  numHoursWorked?: number,
) =>
  forCurrentUser(async (dispatch, getState) => {
    const fail = (text: string) => void dispatch(PunchLogActions.punchEditReqFailure(text));
    const api = getPunchMicroserviceApi();
    const qin = getValidQin(getState());
    const siteId = getValidSiteId(getState());
    const reasonName = PunchLogSelectors.getAdjustedPunchReason(getState());
    if (!qin) return fail(modalMessages.missingQinClocking.headerText);
    if (!api) return fail(modalMessages.systemError.headerText);
    if (!siteId) return fail(modalMessages.missingStoreNumberClocking.headerText);
    if (!reasonName) return fail('clocking.punchAdjustReasons.invalid');

    const entered = punches.filter(punch => punch.punchTime && punch.isLocalPunch);
    if (entered.length === 0) return void dispatch(PunchLogActions.punchEditReqSuccess());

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
    } catch (error) {
      reportRefusal('shift_edit_error', FAILED_WITH + errorMessage(error));
      const refusal = readClockError(error);
      if (refusal?.bodyText1)
        return fail([refusal.bodyText1, refusal.minutes, refusal.bodyText2].filter(Boolean).join('-'));
      fail(GENERAL_ERROR);
      // Without a word from the service, the edit may have counted all the same.
      void dispatch(loadMonthQuietly(day));
    }
  });

const updatePunchLogSummaryShifts =
  (shifts: Shifts, day: Moment, numHoursWorked?: number | null): FunctionAction =>
  (dispatch, getState) => {
    const held = PunchLogSelectors.getPunchLogSummary(getState());
    const change = {
      shifts,
      hasPunches: true,
      isEditable: true,
      isEdited: false,
      ...(numHoursWorked ? { numHoursWorked } : {}),
    };
    if (held) dispatch(PunchLogActions.setPunchLogSummary(changeDays(held, [day], change)));
  };

/** Saves a day's added and changed punches. Gives true unless it failed, which the edit error then explains. */
export const handleAddEditShifts = (day: Moment | null, punches: readonly PunchRecord[]) =>
  forCurrentUser(async (dispatch, getState) => {
    const zone = GlobalSelectors.getTimeZoneId(getState());
    if (PunchLogSelectors.getPunchEditStatus(getState()) === Status.loading) return;
    if (!day) return void dispatch(PunchLogActions.punchEditReqFailure('clocking.punchEdit.error.date'));
    if (!zone)
      return void dispatch(PunchLogActions.punchEditReqFailure(modalMessages.timeZoneError.headerText));

    const entry = findDay(PunchLogSelectors.getPunchLogSummary(getState()), day);
    const nextMorning = punches.find(
      ({ isLocalPunch, punchTime }) => isLocalPunch && punchTime?.isAfter(day, 'day'),
    )?.punchTime;
    await dispatch(sendAddEditShift(day, punches, zone, entry?.shifts, entry?.numHoursWorked));
    if (PunchLogSelectors.getPunchEditStatus(getState()) !== Status.succeeded) return;

    // Shown in the zone of all other days, also at a store whose configuration names a wrong one.
    const shownZone = TimeSelectors.getTimeZone(getState()) ?? zone;
    const shifts = momentizeShiftObject(PunchLogSelectors.getPunchEditShifts(getState()) ?? [], shownZone);
    if (shifts?.length) {
      dispatch(
        updatePunchLogSummaryShifts(shifts, day, PunchLogSelectors.getPunchEditNumHoursWorked(getState())),
      );
      // An edit of any day can change the last punch, and with it the clock status and the buttons on offer.
      void dispatch(getCurrentDayPunches());
      // The answer tells only this day, and a night shift has hours on two.
      const changedToo = nextMorning ?? (entry?.isEdited && day);
      if (changedToo) void dispatch(loadMonthQuietly(changedToo));
    }
    dispatch(
      ClockAppActions.setToastMessage([`clocking.punchEdit.${shifts?.length ? 'success' : 'noUpdate'}`]),
    );
    return true;
  });
