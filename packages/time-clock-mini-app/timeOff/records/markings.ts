/*
 * Works out how each day of the calendar looks. Every source writes into one record keyed by day,
 * and a later write replaces an earlier one, so the order of the loops decides which marking wins.
 */
import type { ScheduleItems } from '@velmora/schedule-mini-app/data';
import type { Marking } from '@velmora/ui-components/calendar';
import { dayKey } from '../../shared/dates';
import type { TimeOffRequest } from '../../state/timeOffRequest';

const box = (backgroundColor: string, borderColor: string, textColor: string): Marking => ({
  boxStyle: { backgroundColor, borderColor, borderWidth: 1, borderRadius: 4 },
  textColor,
});

const scheduleMarkings = box('#e8f4e5', '#95c381', '#2e2f32');
const disabledScheduleMarkings = box('#f4f9f2', '#d4e7cd', '#74767c');
const torMarkings = box('#e0d6e5', '#e0d6e5', '#2e2f32');
const disabledTorMarkings = box('#f7f5f9', '#f7f5f9', '#74767c');
const selectedDayMarkings: Marking = { selected: true };

/**
 * Counts from the start of the first day, so that a partial last day still counts: 9:00 on the
 * 10th to 8:00 on the 11th gives 1 + 1 = 2 days. The clones keep the moments of the request
 * unchanged.
 */
function daysOf({ timeoffStartDate, timeoffEndDate }: TimeOffRequest) {
  const first = timeoffStartDate.clone().startOf('day');
  const length = timeoffEndDate.diff(first, 'days') + 1;
  return Array.from({ length }, (_, index) => dayKey(first.clone().add(index, 'days')));
}

interface Marks {
  readonly requests: readonly TimeOffRequest[];
  readonly schedule: ScheduleItems | null | undefined;
  readonly selectedDays: readonly string[];
  readonly today: string;
  /** The first day that can be selected. */
  readonly earliest: string;
  /** What a screen reader says of a colour. */
  readonly remarks: { readonly timeOff: string; readonly scheduled: string };
}

/** A shift covers approved time off, and the selection covers both. */
export function markDays({ requests, schedule, selectedDays, today, earliest, remarks }: Marks) {
  const markings: Record<string, Marking> = {};
  const approved = requests.filter(request => request.timeoffStatusDesc?.toUpperCase() === 'APPROVED');
  // Keys are compared as text, which works for a form such as '2027-03-10' that sorts by date.
  for (const day of approved.flatMap(daysOf))
    markings[day] = { ...(day < earliest ? disabledTorMarkings : torMarkings), remark: remarks.timeOff };
  for (const [day, entry] of Object.entries(schedule ?? {})) {
    if (entry?.assigned)
      markings[day] = {
        ...(day < earliest ? disabledScheduleMarkings : scheduleMarkings),
        remark: remarks.scheduled,
      };
  }
  for (const day of selectedDays) markings[day] = selectedDayMarkings;
  // Adds to whatever today already has; spreading undefined is harmless when it has nothing.
  markings[today] = { ...markings[today], marked: true };
  return markings;
}
