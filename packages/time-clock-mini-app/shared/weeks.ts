import { inLanguage, moment } from '@velmora/dates';
import { getLanguage } from '@velmora/texts';
import type { TimeValue } from './dates';
import { SIMPLE_DATE_DASHES } from './timeFormats';

const DAYS_IN_WEEK = 7;
export const SATURDAY = 6;

/** The company's week runs from Saturday, which is 0, to Friday. */
export const getKorvaniDayOfWeek = (weekday: number) => (weekday + 1) % DAYS_IN_WEEK;

/** The Saturday on which the date's week begins. A time that carries a zone keeps it. */
export function getSaturdayDate(date: TimeValue) {
  const day = moment(date).startOf('day');
  return day.subtract(getKorvaniDayOfWeek(day.day()), 'days');
}

export function getWeekStartAndEndForDate(date: TimeValue) {
  const startDate = getSaturdayDate(date);
  return { startDate, endDate: startDate.clone().add(DAYS_IN_WEEK - 1, 'days') };
}

/** The week that lies so many weeks after the current one, or before it. */
export const getWeekStartAndEnd = (weeks: number) => getWeekStartAndEndForDate(moment().add(weeks, 'weeks'));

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
