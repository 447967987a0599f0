import { forCurrentUser } from '@velmora/global-store';
import { expireCachedDays } from '../library/dayCache';
import { claimAvailableShift } from '../library/operations';
import type { ScheduleShift } from '../library/records';
import { setCalendarRefreshAction } from '../state/actions';
import { getAssociate } from '../state/selectors';
import { TelemetryClient } from '../workflows/telemetry';

/** Resolves to what came of it; "abandoned" when the user has gone meanwhile. */
export const claimShift = ({ scheduleId, date }: ScheduleShift) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    const associate = getAssociate(getState());
    const outcome = await claimAvailableShift({ ...associate, shiftId: String(scheduleId) }).then(
      () => 'done' as const,
      () => 'failed' as const,
    );
    // Also after a failure: somebody else may have been faster, or only the answer was lost.
    void expireCachedDays(associate.qin);
    if (!isSameUser()) return 'abandoned';

    const report = { qin: associate.qin, site: associate.site, scheduleId: String(scheduleId), date };
    TelemetryClient.logEvent(
      outcome === 'done' ? 'AvailableShiftPickup' : 'AvailableShiftPickupError',
      report,
    );
    dispatch(setCalendarRefreshAction(date));
    return outcome;
  });
