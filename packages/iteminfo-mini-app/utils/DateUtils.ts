/*
 * Turns dates and times into the texts that the screens show. Day comparisons and date formats
 * share `read`, and each format names the text to give when the input is unreadable. Times of day
 * are parsed separately, as they carry no date.
 */
import { moment } from '@velmora/dates';

type DateInput = string | number | null | undefined;

/** ISO text or milliseconds, in the device's time zone. Given anything else, `moment` would say that it is now. */
const read = (date: DateInput) =>
  typeof date === 'string' ? moment(date, moment.ISO_8601) : moment(typeof date === 'number' ? date : null);

function format(date: DateInput, pattern: string, unreadable: string) {
  const time = read(date);
  return time.isValid() ? time.format(pattern) : unreadable;
}

/**
 * "14:05:00" gives "02:05pm"; a missing or unreadable time gives an empty text.
 */
function timeOfDay(text = '') {
  const time = moment(text, 'HH:mm:ss');
  return time.isValid() ? time.format('hh:mma') : '';
}

const isToday = (date: DateInput) => read(date).isSame(moment(), 'day');
const isYesterday = (date: DateInput) => read(date).isSame(moment().subtract(1, 'day'), 'day');

function dayPrefixOf(date: string) {
  if (isToday(date)) return 'Today ';
  return isYesterday(date) ? 'Yesterday ' : format(date, 'dddd ', '');
}

export const DateUtils = {
  isToday,
  isYesterday,
  // The prefix brings its own closing space. For an unreadable date it is empty, and the date is
  // shown as it came.
  formatDate: (date: string) => ({
    dayPrefix: dayPrefixOf(date),
    formattedDate: format(date, 'MM/DD/YY', date),
  }),
  // Only moves the parts of the text, so no time zone can shift the day.
  reverseDate(date: string) {
    const [year, month, day] = date.split('-');
    return `${month}-${day}-${year}`;
  },
  timeFrameString: (start: string | undefined, end: string | undefined) =>
    start ? `${timeOfDay(start)} - ${timeOfDay(end)} ` : timeOfDay(end),
  salesDateFormat: (date: DateInput) => format(date, 'MM/DD', ''),
  alertsDateFormat: (date: DateInput) => format(date, 'MM/DD/YYYY', 'Invalid Date'),
};
