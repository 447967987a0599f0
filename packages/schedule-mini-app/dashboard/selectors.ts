import { createSelector, type GlobalState } from '@velmora/global-store';
import type { AgendaDay } from '@velmora/wfm-ui';
import { DateUtils, dayKey, formatDate } from '@velmora/wfm-ui/dates';
import { getKnownDays, getSchedule } from '../state/selectors';

export const DAYS_AHEAD = 5;

const getCurrent = (state: GlobalState) => getSchedule(state).current;
const getToday = (_state: GlobalState, today?: string) => today ?? dayKey(Date.now());

export const emptyRow = (day: string): AgendaDay => ({
  type: 'content',
  data: DateUtils.parseDate(day),
  nextMonth: null,
});

/**
 * Today as rows of one shift or time off each. Open shifts get none: each would read "Not scheduled".
 * A search for swaps may have put another week in place of the card's days.
 */
const getScheduleItems = createSelector(
  [getCurrent, getKnownDays, getToday],
  (current, known, today): readonly AgendaDay[] => {
    const day = current?.days?.length ? (current.items?.[today] ?? known?.[today]) : undefined;
    if (!day) return [];
    const row = emptyRow(today);
    const rows = [
      ...(day.assigned ?? []).map(shift => ({ ...row, shifts: [shift] })),
      ...(day.tors ?? []).map(tor => ({ ...row, shifts: [], tors: [tor] })),
    ];
    return rows.length ? rows : [row];
  },
);

const getScheduleNextDays = createSelector([getCurrent, getToday], (current, today) => {
  const items = current?.items;
  if (!items) return undefined;
  const last = dayKey(DateUtils.addDaysToDate(today, DAYS_AHEAD));
  return (current.days ?? [])
    .map(dayKey)
    .filter(day => day > today && day <= last)
    .map(day => ({
      label: formatDate(day, 'ddd, MMM D'),
      value: items[day]?.assigned?.[0]?.span ?? 'Not scheduled',
    }));
});

export const ScheduleSelectors = { getScheduleItems, getScheduleNextDays };
