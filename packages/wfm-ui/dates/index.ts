/*
 * Merges the helpers for days, spans and captions into one `DateUtils` object, and also exports
 * some of them by name.
 */
import * as captions from './captions';
import * as days from './days';
import { weekDayNames } from './locale';
import * as spans from './spans';

/**
 * If two of these modules exported the same name, the later spread would win without an error.
 */
export const DateUtils = { ...days, ...spans, ...captions, weekDayNames };

export { DAY_KEY, dayKey, getWeekArray } from './days';
export { formatDate } from './formatDate';
export { type CalendarLocale, DAYS, LocaleConfig, MONTHS } from './locale';
export { getKorvaniWeek } from './retailWeek';
export { DayZone, todayIn, useDayZone, useToday } from './useToday';
