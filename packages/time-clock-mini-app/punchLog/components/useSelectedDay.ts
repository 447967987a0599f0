import { useSelector } from '@velmora/global-store';
import { useDayText } from '../../components/useDayText';
import { PunchLogSelectors } from '../../state/punchLog';
import { findDay } from '../rules/days';

/** The day that the sheets act on, its name, and what the summary holds of it. */
export function useSelectedDay() {
  const day = useSelector(PunchLogSelectors.getSelectedDay);
  const summary = useSelector(PunchLogSelectors.getPunchLogSummary);
  return { day, dayText: useDayText()(day), entry: findDay(summary, day) };
}
