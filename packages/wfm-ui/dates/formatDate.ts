import { inLanguage, type MomentInput } from '@velmora/dates';
import { getLanguage } from '@velmora/texts';
import { wallClock } from './days';

/** Patterns whose order depends on the language. */
const TOKENS: Readonly<Record<string, { readonly en: string; readonly es: string } | undefined>> = {
  '[F]': { en: 'ddd MMM D', es: 'ddd D MMM' },
  '[FF]': { en: 'dddd, MMMM D', es: 'dddd, D [de] MMMM' },
  '[FFF]': { en: 'MM/DD/YY h:mmA', es: 'DD/MM/YY h:mmA' },
  '[FFFF]': { en: 'MM/DD', es: 'DD/MM' },
  '[FV]': { en: 'dddd, MM/DD/YYYY', es: 'dddd, DD/MM/YYYY' },
  '[FFFFF]': { en: 'MM/DD/YY', es: 'DD/MM/YY' },
};

/**
 * A time as it is shown: by a pattern of the date library, or a token such as "[FF]".
 * A component passes its language, so that it follows a change.
 */
export function formatDate(time: MomentInput, pattern: string, language = getLanguage()) {
  const own = TOKENS[pattern]?.[language.startsWith('es') ? 'es' : 'en'];
  const text = inLanguage(wallClock(time), language).format(own ?? pattern);
  // Spanish weekdays are lower case, but dates stand at the start of a line.
  return text.charAt(0).toUpperCase() + text.slice(1);
}
