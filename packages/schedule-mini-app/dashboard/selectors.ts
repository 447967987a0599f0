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

/** The coming days with their first shift, of those that are known. */
const getScheduleNextDays = createSelector([getCurrent, getKnownDays, getToday], (current, known, today) => {
  if (!current?.items) return undefined;
  const items = { ...known, ...current.items };
  const tomorrow = DateUtils.addDaysToDate(today, 1);
  return DateUtils.fromTo(tomorrow, DateUtils.addDaysToDate(today, DAYS_AHEAD))
    .map(dayKey)
    .filter(day => items[day])
    .map(day => ({
      label: formatDate(day, 'ddd, MMM D'),
      value: items[day]?.assigned?.[0]?.span ?? 'Not scheduled',
    }));
});

/** Then there is no more to a full schedule than the card shows. */
export const getIsTodayAll = (state: GlobalState, today: string) =>
  getScheduleItems(state, today).length > 0 && getScheduleNextDays(state, today)?.length === 0;

export const ScheduleSelectors = { getScheduleItems, getScheduleNextDays };
