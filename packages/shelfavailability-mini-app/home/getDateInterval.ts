import { moment } from '@velmora/dates';

/** The dates are days of the calendar: no time zone may move them. */
export function getDateInterval(startDate: string, endDate: string) {
  const start = moment(startDate, 'YYYY-MM-DD');
  const end = moment(endDate, 'YYYY-MM-DD');
  if (!start.isValid() || !end.isValid()) return '';
  const from = start.format(start.isSame(end, 'year') ? 'MMM D' : 'MMM D, YYYY');
  return `${from} - ${end.format(start.isSame(end, 'month') ? 'D, YYYY' : 'MMM D, YYYY')}`;
}
