import { forCurrentUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { formatDate } from '@velmora/wfm-ui/dates';
import { expireCachedDays } from '../library/dayCache';
import { claimAvailableShift, getVelmoraScheduleByQinNbr } from '../library/operations';
import type { ScheduleAssociate, ScheduleShift } from '../library/records';
import { setCalendarRefreshAction } from '../state/actions';
import { getAssociate } from '../state/selectors';
import { t } from '../texts';
import { TelemetryClient } from '../workflows/telemetry';

async function isAssigned(associate: ScheduleAssociate, { scheduleId, date }: ScheduleShift) {
  const { data } = await getVelmoraScheduleByQinNbr({ ...associate, startDate: date, endDate: date });
  const shifts = data.associates?.[0]?.weeks?.flatMap(({ schedules }) => schedules ?? []);
  return !!shifts?.some(shift => String(shift.scheduleId) === String(scheduleId));
}

async function claim(associate: ScheduleAssociate, shift: ScheduleShift, isSameUser: () => boolean) {
  try {
    await claimAvailableShift({ ...associate, shiftId: String(shift.scheduleId) });
  } catch (error) {
    // Perhaps only the answer was lost, now or at an earlier try. Who is told "not yours" then misses their shift.
    if (!isSameUser() || !(await isAssigned(associate, shift).catch(() => false))) throw error;
  } finally {
    // Also after a failure: somebody else may have been faster.
    void expireCachedDays(associate.qin);
  }
}

/** Resolves to whether the shift is theirs. `tellHere` shows a failure on the screen of now. */
export const claimShift = (shift: ScheduleShift, tellHere: (text: string) => void) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    const { scheduleId, date } = shift;
    const associate = getAssociate(getState());
    const delivery = await deliver({
      about: `shift ${scheduleId}`,
      name: t('outbox.shift', { day: formatDate(date, '[FFFF]') }),
      send: isSender => claim(associate, shift, isSender),
      replacedByNext: true,
      tell: t('availableShiftsScreen.pick_up_shift_error'),
      tellHere,
    });
    if (!isSameUser()) return false;

    TelemetryClient.logEvent(delivery ? 'AvailableShiftPickup' : 'AvailableShiftPickupError', {
      qin: associate.qin,
      site: associate.site,
      scheduleId: String(scheduleId),
      date,
    });
    dispatch(setCalendarRefreshAction(date));
    return !!delivery;
  });
