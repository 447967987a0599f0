/*
 * Loads what is known of one day: who adjusted it, and its punch history. Both requests send the
 * same form of work date and zone, and each has its own guard against late answers, so that an
 * older call cannot overwrite what a newer one has stored. Details pass through the states of a
 * request and are also returned; the history is kept as one record with its data or error and a
 * fetching flag.
 */
import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser, latestOnly } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { getPunchMicroserviceApi } from '../../services/apiMap';
import { momentizeShiftObject } from '../../services/serviceShifts';
import { modalMessages } from '../../state/modalMessages';
import { PunchLogActions } from '../../state/punchLog';
import { getValidQin } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { startOfDayIn } from '../rules/days';
import { zoneParameter } from './loadMonth';
import { reportError, reportRefusal, SYSTEM_ERROR } from './reports';

/**
 * The text is in UTC but carries no mark of it: midnight five hours behind UTC ends in
 * "T05:00:00.000".
 */
const workDate = (day: Moment, zone: string) =>
  startOfDayIn(day, zone).utc().format('YYYY-MM-DDTHH:mm:ss.SSS');

/**
 * Kept apart, so that asking for the history does not make a running request for details outdated.
 */
const startDetails = latestOnly();
const startHistory = latestOnly();

/** Loads who adjusted a day, and how. Gives the detail too, or nothing when that fails. */
export const getAssociatePunchDetails = (day: Moment | null) =>
  forCurrentUser(async (dispatch, getState) => {
    // Taken before any check, so even a call that stops early outdates the ones before it.
    const { isLatest } = startDetails();
    const fail = (text: string) =>
      void (isLatest() && dispatch(PunchLogActions.punchDetailsReqFailure(text)));
    const api = getPunchMicroserviceApi();
    const qin = getValidQin(getState());
    const zone = TimeSelectors.getTimeZone(getState());
    if (!api) return fail('general.error');
    dispatch(PunchLogActions.punchDetailsReqCreate());
    if (!qin) return fail(modalMessages.missingQinClocking.headerText);
    if (!zone) return fail(modalMessages.timeZoneError.headerText);
    if (!day) return fail('clocking.punchEdit.error.date');
    try {
      const { status, data } = await api.sendPunchLogDetailsGetRequest(
        qin,
        workDate(day, zone),
        zoneParameter(zone),
      );
      if (status !== 200 || !data) {
        reportRefusal('detail_failed', `Punchlog detail API failed with the response: ${status}`);
        return fail(SYSTEM_ERROR);
      }
      const detail = { ...data, shifts: momentizeShiftObject(data.shifts, zone) };
      // Nobody may be asked to confirm an adjustment of which the answer tells nothing.
      if (!detail.shifts && (data.shifts || !data.punchStatus)) throw new Error('The shifts cannot be read');
      // An outdated call stores nothing, yet its own caller still gets the detail.
      if (isLatest()) dispatch(PunchLogActions.punchDetailsReqSuccess(status, detail));
      return detail;
    } catch (error) {
      reportError('detail', 'associate detail', error);
      return fail(SYSTEM_ERROR);
    }
  });

type HistoryQuestion = readonly [qin: string | undefined, day: Moment | null, zone: string | null];

async function getAssociatePunchHistory(...[qin, day, zone]: HistoryQuestion) {
  const api = getPunchMicroserviceApi();
  // Becomes a rejection, which loadPunchHistory turns into the error it stores.
  if (!api || !qin || !day || !zone)
    throw new Error('missing: the client, the associate number, the day or the zone');
  const { data } = await api.sendPunchHistoryGetRequest(qin, workDate(day, zone), zoneParameter(zone));
  // An empty list passes, as a day may have no history; an empty entry in the list does not.
  if (!Array.isArray(data) || !data.every(Boolean)) throw new Error('The answer is no history');
  return data;
}

export const loadPunchHistory = (...question: HistoryQuestion): FunctionAction<Promise<void>> =>
  forCurrentUser(async dispatch => {
    const { isLatest } = startHistory();
    dispatch(PunchLogActions.setPunchHistory({ isFetching: true }));
    // Both outcomes become a plain object, so a failed request still reaches the line that ends
    // the fetching state.
    const outcome = await getAssociatePunchHistory(...question).then(
      data => ({ data }),
      error => ({ error: errorMessage(error) }),
    );
    if (isLatest()) dispatch(PunchLogActions.setPunchHistory({ ...outcome, isFetching: false }));
  });
