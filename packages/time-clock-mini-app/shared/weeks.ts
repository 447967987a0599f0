import { inLanguage, moment } from '@velmora/dates';
import { getLanguage } from '@velmora/texts';
import type { TimeValue } from './dates';
import { SIMPLE_DATE_DASHES } from './timeFormats';

const DAYS_IN_WEEK = 7;
export const SATURDAY = 6;

/** The company's week runs from Saturday to Friday. A time that carries a zone keeps it. */
export function getWeekStartAndEndForDate(date: TimeValue) {
  const day = moment(date).startOf('day');
  const startDate = day.clone().subtract((day.day() + 1) % DAYS_IN_WEEK, 'days');
  return { startDate, endDate: startDate.clone().add(DAYS_IN_WEEK - 1, 'days') };
}

export const getWeekInfoForAttestation = (date?: TimeValue) =>
  date ? getWeekStartAndEndForDate(date) : undefined;

export function getWeekDates(date: TimeValue) {
  const { startDate } = getWeekStartAndEndForDate(date);
  return Array.from({ length: DAYS_IN_WEEK }, (_, days) =>
    startDate.clone().add(days, 'days').format(SIMPLE_DATE_DASHES),
  );
}

export function getWeekDescription(date?: TimeValue, language = getLanguage()) {
  const week = getWeekInfoForAttestation(date);
  if (!week) return ' ';
  const { startDate, endDate } = week;
  const withMonth = language === 'es-MX' ? 'DD MMM' : 'MMM DD';
  const start = inLanguage(startDate, language).format(withMonth);
  const end = inLanguage(endDate, language).format(startDate.month() === endDate.month() ? 'DD' : withMonth);
  return `${start} - ${end}`;
}
