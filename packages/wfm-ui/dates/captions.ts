import { type Moment, type MomentInput, moment } from '@velmora/dates';
import { getLanguage } from '@velmora/texts';
import { addDaysToDate, parseDate, sameDate, sameMonth, startOfWeek } from './days';
import { readCalendarLocale } from './locale';
import { getKorvaniWeek } from './retailWeek';
import { timeOfDay } from './spans';

/** "Mar 14 - 20", or with `weekNumber` "Week 7: ". */
export function getWeekDescription(date: MomentInput, t: (key: string) => string, weekNumber = false) {
  if (!date) return ' ';
  if (weekNumber) return `${t('wfmUi.util.week') || 'Week'} ${getKorvaniWeek(date)}: `;

  const { monthNamesShort } = readCalendarLocale(t);
  function withMonth(day: Moment) {
    const words = [monthNamesShort[day.month()], day.format('DD')];
    return (getLanguage() === 'es-MX' ? words.reverse() : words).join(' ');
  }
  const start = startOfWeek(date);
  const end = addDaysToDate(start, 6);
  return `${withMonth(start)} - ${sameMonth(start, end) ? end.format('DD') : withMonth(end)}`;
}

type AgendaKey = `wfmUi.agenda.${'today_at' | 'yesterday_at' | 'at'}`;

/** "today at 3:05pm", "yesterday at 9:41am" or "03/12 at 9:41am". */
export function formatFriendlyLastUpdateTime(time: MomentInput, t: (key: AgendaKey) => string) {
  if (!time) return '';
  const updated = parseDate(new Date(time as string));
  const at = timeOfDay(updated);
  if (sameDate(updated, moment())) return `${t('wfmUi.agenda.today_at')} ${at}`;
  if (sameDate(updated, addDaysToDate(moment(), -1))) return `${t('wfmUi.agenda.yesterday_at')} ${at}`;
  return `${updated.format('MM/DD')} ${t('wfmUi.agenda.at')} ${at}`;
}
