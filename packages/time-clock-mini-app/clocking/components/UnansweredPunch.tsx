import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect } from 'react';
import { useRetry } from '../../components/useRetry';
import { ClockStatusSelectors } from '../../state/clockStatus';
import { getHasArrivedLate, reportLateArrival, settleClockStatus } from '../workflows/unansweredPunch';

/** While mounted, finds out what became of a punch that nobody has answered, and whether the associate is clocked in. */
export function UnansweredPunch() {
  const dispatch = useDispatch();
  useRetry(useSelector(ClockStatusSelectors.getIsClockStatusAssumed), () => dispatch(settleClockStatus()));

  const hasArrivedLate = useSelector(getHasArrivedLate);
  useEffect(() => {
    if (hasArrivedLate) void dispatch(reportLateArrival());
  }, [hasArrivedLate, dispatch]);
  return null;
}
