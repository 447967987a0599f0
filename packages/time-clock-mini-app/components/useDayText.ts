import { inLanguage, type Moment } from '@velmora/dates';
import { useLanguage } from '@velmora/texts';
import { FULL_MONTH_DAY } from '../shared/timeFormats';

/** Writes a calendar date in the user's language. It is never moved to another zone, which could change the day. */
export function useDayText() {
  const language = useLanguage();
  return (day: Moment | null | undefined, pattern = FULL_MONTH_DAY) =>
    day ? inLanguage(day, language).format(pattern) : 'N/A';
}
