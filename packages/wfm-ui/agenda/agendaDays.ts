/*
 * Turns schedule data that is keyed by day into what the agenda and the calendar draw. Records
 * from buildAgendaDays go to reloadMarkings for the calendar's dots and to rowsOfDay for the rows
 * of the list. Markings are made without a selection, which generateMarkings lays over them, so
 * another day can be selected without deriving them again. None of the functions changes its
 * input.
 */
import type { Moment } from '@velmora/dates';
import { dayKey, sameMonth } from '../dates/days';
import type { CalendarLocale } from '../dates/locale';
import { Colors } from '../palette';
import type { AgendaDay, DayMarking, DayMarkings, ScheduleDay, TimeOffMark } from '../records';

export type ScheduleItems = Readonly<Record<string, ScheduleDay | undefined>>;

/**
 * The days must be in order: a day gets the name of its month when the day before it in the list
 * lies in another. Of 30 April, 1 May and 2 May, only 1 May gets one. The first day has none,
 * having nothing before it.
 */
export function buildAgendaDays(
  days: readonly Moment[],
  items: ScheduleItems,
  { monthNames }: CalendarLocale,
  highlighted?: string,
): AgendaDay[] {
  return days.map((day, index) => {
    const { assigned, tors, available } = items[dayKey(day)] ?? {};
    return {
      type: 'content',
      data: day,
      nextMonth: index === 0 || sameMonth(day, days[index - 1]) ? null : monthNames[day.month()],
      highlight: dayKey(day) === highlighted,
      shifts: assigned,
      tors,
      available,
    };
  });
}

const SHIFT_DOT = { color: 'rgb(0,101,255)', selectedDotColor: 'white' };
const TIME_OFF_COLORS = { approved: Colors.Green, rejected: '#fe0505', requested: 'rgb(109,110,113)' };
const DECIDED: Readonly<Record<string, TimeOffMark | undefined>> = {
  APPROVED: 'approved',
  REJECTED: 'rejected',
};

/**
 * Only the first time off of a day counts. Its dot must come after the shift's, because DayCell
 * takes the last dot for that of the time off. A day with a shift and an approved request gets
 * both `scheduled` and `tor`, and two dots.
 */
function markingOf({ shifts, tors }: AgendaDay): DayMarking {
  const shift = shifts?.length ? { scheduled: true, dots: [SHIFT_DOT] } : undefined;
  if (!tors?.[0]) return shift ?? {};
  // Any status but the two decided ones, a missing one included, counts as requested.
  const tor = DECIDED[tors[0].status ?? ''] ?? 'requested';
  const color = TIME_OFF_COLORS[tor];
  return {
    ...shift,
    tor,
    dots: [...(shift?.dots ?? []), { color, borderColor: color, selectedDotColor: 'white' }],
  };
}

export const reloadMarkings = (content: readonly AgendaDay[]): DayMarkings =>
  Object.fromEntries(content.map(row => [dayKey(row.data), markingOf(row)]));

/**
 * A day without an entry cannot be selected here: the same object comes back, and no entry is made
 * for it.
 */
export const generateMarkings = (markings: DayMarkings, selected: string): DayMarkings =>
  markings[selected] ? { ...markings, [selected]: { ...markings[selected], selected: true } } : markings;

/** A day as rows of one shift or time off each. Its open shifts are offered once: under the last shift, if any. */
export function rowsOfDay({ type, data, shifts = [], tors = [], available }: AgendaDay) {
  const row = (parts: Partial<AgendaDay>, offers: boolean, hideDay: boolean) => ({
    item: {
      type,
      data,
      shifts: [],
      tors: [],
      ...parts,
      available: offers ? available : undefined,
    } as AgendaDay,
    hideDay,
  });
  // Two shifts and one time off give three rows: the first shows the day, the second has the open
  // shifts, and the time off has neither. Without shifts, the last time off has the open shifts
  // and no row hides the day.
  const works = shifts.length > 0;
  if (!works && tors.length === 0) return [row({}, true, false)];
  return [
    ...shifts.map((shift, index) => row({ shifts: [shift] }, index === shifts.length - 1, index > 0)),
    ...tors.map((tor, index) => row({ tors: [tor] }, !works && index === tors.length - 1, works)),
  ];
}
