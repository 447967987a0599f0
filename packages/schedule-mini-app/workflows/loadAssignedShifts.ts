/*
 * Fetches the signed-in associate's shifts from yesterday to five days ahead and puts them into
 * the store, grouped by the day they start. The user is read before the request and again after
 * it, and nothing is dispatched unless both have the same number.
 */
import { moment } from '@velmora/dates';
import { type FunctionAction, getCountryCode, getUser, hasValidValue } from '@velmora/global-store';
import { DefaultLogger, describeError } from '@velmora/logger';
import { type AssignedSchedule, getVelmoraScheduleByQinNbr } from '../services/schedulingApi';
import { ScheduleActions, type ScheduleItems, type ScheduleShift } from '../state/schedule';

const DAYS_AHEAD = 5;
const DAY_FORMAT = 'YYYY-MM-DD';

const logger = DefaultLogger.clone({}, { id: 'schedule-mini-app' });

const dayFromNow = (days: number) => moment().add(days, 'days').format(DAY_FORMAT);

/**
 * The first ten characters of the start are the day, so a shift from '2027-03-02T22:00' until the
 * next morning stands on 2027-03-02 only. Days without shifts get no key.
 */
function shiftsByDay({ associates }: AssignedSchedule): ScheduleItems {
  const items: Record<string, { assigned: ScheduleShift[] }> = {};
  for (const entry of associates?.[0]?.weeks?.flatMap(week => week.schedules ?? []) ?? []) {
    const day = entry.shiftStartTime.slice(0, DAY_FORMAT.length);
    items[day] ??= { assigned: [] };
    items[day].assigned.push({ startTime: entry.shiftStartTime, endTime: entry.shiftEndTime });
  }
  return items;
}

/** Loads the signed-in associate's shifts of the next days. After a failure the ones held stay. */
export const loadAssignedShifts = (): FunctionAction<Promise<void>> => async (dispatch, getState) => {
  const user = getUser(getState());
  if (!hasValidValue(user?.qin) || !hasValidValue(user.siteId)) return;
  const associate = { qin: user.qin, site: user.siteId, countryCode: getCountryCode(user) };
  try {
    // From yesterday, which may still be today at the store.
    const span = { startDate: dayFromNow(-1), endDate: dayFromNow(DAYS_AHEAD) };
    const { data } = await getVelmoraScheduleByQinNbr({ ...associate, ...span });
    // A Wi-Fi log-in page answers too, and is no schedule without shifts.
    if (!data?.associates) throw new Error('The answer holds no schedule');
    // Someone else may have signed in during the request, and must not get these shifts.
    if (getUser(getState())?.qin !== associate.qin) return;
    dispatch(ScheduleActions.setImpersonation(associate));
    dispatch(ScheduleActions.setScheduleItemsAction({ items: shiftsByDay(data) }));
  } catch (error) {
    // The error ends here, so the promise resolves and a caller cannot tell a failure from a
    // success.
    logger.error('Scheduling Network Error', describeError(error));
  }
};
