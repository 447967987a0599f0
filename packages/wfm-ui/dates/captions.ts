/*
 * Builds the short texts that tell which week is shown and when something was last updated. Both
 * functions get the translate function from the caller, and both return a blank text when there is
 * no date.
 */
import type { Moment, MomentInput } from '@velmora/dates';
import { getLanguage } from '@velmora/texts';
import { addDaysToDate, inZone, sameDate, sameMonth, startOfWeek } from './days';
import { readCalendarLocale } from './locale';
import { getKorvaniWeek } from './retailWeek';

/** "Mar 14 - 20", or with `weekNumber` "Week 7: ". */
export function getWeekDescription(date: MomentInput, t: (key: string) => string, weekNumber = false) {
  if (!date) return ' ';
  // Only the prefix is returned here, so a caller that wants the dates as well asks again without
  // `weekNumber`.
  if (weekNumber) return `${t('wfmUi.util.week') || 'Week'} ${getKorvaniWeek(date)}: `;

  const { monthNamesShort } = readCalendarLocale(t);
  function withMonth(day: Moment) {
    const words = [monthNamesShort[day.month()], day.format('DD')];
    return (getLanguage() === 'es-MX' ? words.reverse() : words).join(' ');
  }
  const start = startOfWeek(date);
  const end = addDaysToDate(start, 6);
  // The second month is left out when it equals the first: "Mar 14 - 20", but "Feb 29 - Mar 06".
  return `${withMonth(start)} - ${sameMonth(start, end) ? end.format('DD') : withMonth(end)}`;
}

type AgendaKey = `wfmUi.agenda.${'today_at' | 'yesterday_at' | 'at'}`;

/** "today at 3:05pm", "yesterday at 9:41am" or "03/12 at 9:41am", in the device's zone unless one is given. */
export function formatFriendlyLastUpdateTime(
  time: MomentInput,
  t: (key: AgendaKey) => string,
  zone?: string,
) {
  if (!time) return '';
  const updated = inZone(new Date(time as string), zone);
  const now = inZone(Date.now(), zone);
  const at = updated.format('h:mma');
  if (sameDate(updated, now)) return `${t('wfmUi.agenda.today_at')} ${at}`;
  // `subtract` moves `now` itself back a day, so the check for today has to come first.
  if (sameDate(updated, now.subtract(1, 'day'))) return `${t('wfmUi.agenda.yesterday_at')} ${at}`;
  return `${updated.format('MM/DD')} ${t('wfmUi.agenda.at')} ${at}`;
}
