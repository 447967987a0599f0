import { inLanguage, type Moment } from '@velmora/dates';
import { getLanguage } from '@velmora/texts';
import { FULL_MONTH_DAY } from './timeFormats';

/** Writes a calendar date in the user's language. It is never moved to another zone, which could change the day. */
export const dayText = (day: Moment, pattern = FULL_MONTH_DAY, language = getLanguage()) =>
  inLanguage(day, language).format(pattern);
