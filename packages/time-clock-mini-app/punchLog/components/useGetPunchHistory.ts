import type { Moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { PunchLogSelectors } from '../../state/punchLog';
import { loadPunchHistory } from '../workflows/loadDay';

/** The history that was asked for last, of whichever day, and the way to ask for this one's. */
export function useGetPunchHistory(qin: string | undefined, day: Moment | null, zone: string | null) {
  const dispatch = useDispatch();
  const history = useSelector(PunchLogSelectors.getPunchHistory);
  return { ...history, refetch: () => dispatch(loadPunchHistory(qin, day, zone)) };
}
