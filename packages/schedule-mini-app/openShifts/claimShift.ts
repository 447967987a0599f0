import { forCurrentUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { tellElsewhere } from '@velmora/shared-navigation';
import { formatDate } from '@velmora/wfm-ui/dates';
import { expireCachedDays } from '../library/dayCache';
import { claimAvailableShift } from '../library/operations';
import type { ScheduleShift } from '../library/records';
import { setCalendarRefreshAction } from '../state/actions';
import { getAssociate } from '../state/selectors';
import { t } from '../texts';
import { TelemetryClient } from '../workflows/telemetry';

/** Resolves to whether the shift is theirs. */
export const claimShift = ({ scheduleId, date }: ScheduleShift) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    const associate = getAssociate(getState());
    const delivery = await deliver({
      about: `shift ${scheduleId}`,
      name: t('outbox.shift', { day: formatDate(date, '[FFFF]') }),
      send: () =>
        claimAvailableShift({ ...associate, shiftId: String(scheduleId) })
          // Also after a failure: somebody else may have been faster, or only the answer was lost.
          .finally(() => void expireCachedDays(associate.qin)),
      tell: tellElsewhere(t('availableShiftsScreen.pick_up_shift_error')),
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
