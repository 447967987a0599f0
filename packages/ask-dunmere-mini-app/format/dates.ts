import { inLanguage, type Moment, type MomentInput, moment } from '@velmora/dates';
import { getLanguage } from '@velmora/texts';

/** A time that writes its weekdays and months in the app's language. */
export const shown = (time: Moment) => inLanguage(time, getLanguage());

export const utcToWeekdayTimePeriod = (time: MomentInput) =>
  time ? shown(moment.utc(time).local()).format('ddd h:mm A') : null;

export const formatDate = (time: MomentInput) => (time ? shown(moment(time)).format('MMM DD, YYYY') : null);

/** "Updated 5 min ago". */
export function toLocalTimeFromNow(timestamp?: string) {
  const time = moment.utc(timestamp ?? '');
  if (!time.isValid()) return undefined;
  return `Updated ${shown(time).fromNow().replace('hours', 'hrs').replace('minutes', 'min')}`;
}
