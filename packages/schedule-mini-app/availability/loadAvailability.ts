/*
 * Requests an associate's availability, sorts the records by the store's date and puts the result,
 * or an error message, into the store.
 */
import { forCurrentUser } from '@velmora/global-store';
import { dayKey, todayIn } from '@velmora/wfm-ui/dates';
import { getAvailability } from '../library/operations';
import type { ScheduleAssociate } from '../library/records';
import type { Availability } from '../library/wireFormats';
import { setAvailability, setAvailabilityError } from '../state/actions';
import { getAssociate, getStoreZone } from '../state/selectors';

function sortOut(records: Availability, today: string) {
  return {
    current: records.find(({ endsAfter }) => !endsAfter || dayKey(endsAfter) >= today),
    future: records.filter(({ effectiveFrom }) => dayKey(effectiveFrom) > today),
  };
}

export const getAvailabilityAsync = (associate: ScheduleAssociate) =>
  forCurrentUser(async (dispatch, getState) => {
    dispatch(setAvailabilityError());
    // The catch comes last, so a failure while sorting also ends as an error.
    const outcome = await getAvailability(associate)
      .then(records => setAvailability(sortOut(records, todayIn(getStoreZone(getState())))))
      .catch(() => setAvailabilityError('Error loading availability'));
    // The associate may have been switched during the request; a late answer or error for the
    // former one is dropped.
    if (getAssociate(getState()).qin === associate.qin) dispatch(outcome);
  });
