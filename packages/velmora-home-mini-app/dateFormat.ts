import { inLanguage, type Moment } from '@velmora/dates';

/** "Tuesday, March 16", or "martes, 16 de marzo". */
export const formatLongDay = (day: Moment, language: string) =>
  language === 'es-MX'
    ? inLanguage(day, language).format('dddd, D [de] MMMM')
    : inLanguage(day, 'en-US').format('dddd, MMMM D');
