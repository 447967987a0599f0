import { type MomentInput, moment } from '@velmora/dates';

const DAY = 'YYYY-MM-DD';

/** Retail weeks run from Saturday to Friday. */
export function getFirstDayOfKorvaniWeek(date: MomentInput) {
  const day = moment(date);
  return day.subtract((day.day() + 1) % 7, 'days').format(DAY);
}

/** A retail year begins with the week that holds 1 February, and is named after the year in which it ends. */
const firstDayOf = (retailYear: number) => getFirstDayOfKorvaniWeek(`${retailYear - 1}-02-01`);

export function getKorvaniYear(date: MomentInput) {
  const next = moment(date).year() + 1;
  return moment(date).isBefore(firstDayOf(next)) ? next - 1 : next;
}

export const getFirstDayOfKorvaniYear = (date: MomentInput) => firstDayOf(getKorvaniYear(date));

export const getKorvaniWeek = (date: MomentInput) =>
  moment(date).diff(getFirstDayOfKorvaniYear(date), 'weeks') + 1;
