import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser, type PlainAction } from '@velmora/global-store';
import { getPunchMicroserviceApi } from '../../services/apiMap';
import { Status } from '../../shared/enums';
import { YEAR_MONTH } from '../../shared/timeFormats';
import { AttestationActions, AttestationSelectors } from '../../state/attestation';
import { PunchLogActions, type PunchLogDay, PunchLogSelectors } from '../../state/punchLog';
import { getStoreNow, getValidQin } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { addDays, changeDays, readDays } from '../rules/days';
import { NO_CLIENT, reportError } from './reports';

export const zoneParameter = (zone: string) => zone.replace('/', '-');

let savedChanges = 0;

/** Shows what the service has just taken. A month that was asked for before is asked for again. */
export const showSavedChange =
  (days: readonly Moment[], change: Partial<PunchLogDay>): FunctionAction =>
  (dispatch, getState) => {
    savedChanges += 1;
    const held = PunchLogSelectors.getPunchLogSummary(getState());
    if (held) dispatch(PunchLogActions.setPunchLogSummary(changeDays(held, days, change)));
  };

/** Gives the text of the failure, if there is one. */
const fetchMonth = (
  month: Moment,
  store: (status: number, days: readonly PunchLogDay[]) => PlainAction,
): FunctionAction<Promise<string | undefined>> =>
  forCurrentUser(async (dispatch, getState) => {
    const api = getPunchMicroserviceApi();
    const qin = getValidQin(getState());
    const zone = TimeSelectors.getTimeZone(getState());
    if (!api) return NO_CLIENT;
    if (!qin) return 'Punch Summary Failure: Missing QIN';
    if (!zone) return 'Punch Summary Failure: Missing Time Zone';
    try {
      const changesBefore = savedChanges;
      const { status, data } = await api.sendPunchLogSummaryGetRequest(
        qin,
        month.month(),
        month.year(),
        zoneParameter(zone),
      );
      // What was saved meanwhile may be missing in this answer.
      if (savedChanges !== changesBefore) return await dispatch(fetchMonth(month, store));
      const days = readDays(data.summary, zone);
      // Read only now: another month, or an edit, may have come in meanwhile.
      const state = getState();
      if (!AttestationSelectors.getLastShiftAttestationDays(state))
        dispatch(
          AttestationActions.setLastShiftAttestationDays(readDays(data.lastShiftAttestableDays ?? [], zone)),
        );
      dispatch(
        PunchLogActions.setLoadedMonths([
          ...new Set([...PunchLogSelectors.getLoadedMonths(state), month.format(YEAR_MONTH)]),
        ]),
      );
      dispatch(store(status, addDays(PunchLogSelectors.getPunchLogSummary(state) ?? [], days)));
    } catch (error) {
      reportError('summary', 'summary', error, 'punchlog summary get API failed');
      return 'Punch Summary Failure: ';
    }
  });

/** Loads the days of a month, by default the current one. Without `force`, only a month that is not held. */
export const getAssociatePunchLogs = (givenMonth?: Moment | null, force = false) =>
  forCurrentUser(async (dispatch, getState) => {
    const month = givenMonth ?? getStoreNow(getState());
    if (!force && PunchLogSelectors.getLoadedMonths(getState()).includes(month.format(YEAR_MONTH))) return;
    dispatch(PunchLogActions.punchSummaryReqCreate());
    const failure = await dispatch(fetchMonth(month, PunchLogActions.punchSummaryReqSuccess));
    if (failure) dispatch(PunchLogActions.punchSummaryReqFailure(failure));
  });

/** Loads a month without spinner or banner, so that what is on the screen stays. */
export const loadMonthQuietly = (month: Moment) =>
  fetchMonth(month, (_, days) => PunchLogActions.setPunchLogSummary(days));

/** For a change that reaches beyond its day. The days beside it may lie in another month. */
export const reloadDays =
  (days: readonly Moment[]): FunctionAction =>
  (dispatch, getState) => {
    const loaded = PunchLogSelectors.getLoadedMonths(getState());
    const months = new Map(days.map(day => [day.format(YEAR_MONTH), day]));
    for (const [key, month] of months) if (loaded.includes(key)) void dispatch(loadMonthQuietly(month));
  };

export const reloadShownMonth = (): FunctionAction<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  if (PunchLogSelectors.getPunchSummaryStatus(state) === Status.loading) return;
  await dispatch(getAssociatePunchLogs(PunchLogSelectors.getSelectedMonth(state), true));
};
