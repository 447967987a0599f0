import type { Moment } from '@velmora/dates';
import { useLanguage } from '@velmora/texts';
import { formatTime } from '../texts/formatTime';

/** Writes a time in the user's language. */
export function useFormat() {
  const language = useLanguage();
  return (time: Moment, pattern: string) => formatTime(time, pattern, language);
}
