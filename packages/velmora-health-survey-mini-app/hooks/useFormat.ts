import { inLanguage, type Moment } from '@velmora/dates';
import { useLanguage } from '@velmora/texts';

/** Writes a time in the user's language. */
export function useFormat() {
  const language = useLanguage();
  return (time: Moment, pattern: string) => inLanguage(time, language).format(pattern);
}
