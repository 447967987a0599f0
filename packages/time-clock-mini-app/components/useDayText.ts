import type { Moment } from '@velmora/dates';
import { useLanguage } from '@velmora/texts';
import { dayText } from '../shared/dayText';

/** For components: the same, which changes with the language. */
export function useDayText() {
  const language = useLanguage();
  return (day: Moment | null | undefined, pattern?: string) =>
    day ? dayText(day, pattern, language) : 'N/A';
}
