// Days are texts "YYYY-MM-DD" and months "YYYY-MM": they compare and sort as texts. All counting is done in UTC,
// so neither the device's zone nor a change to summer time can shift a day.

const DAY_MS = 86_400_000;

const toTime = (day: string) => Date.parse(`${day}T00:00Z`);
const toDay = (time: number) => new Date(time).toISOString().slice(0, 10);

export const monthOf = (day: string) => day.slice(0, 7);
export const firstOf = (month: string) => `${month}-01`;

/** 0 for Sunday. */
export const weekdayOf = (day: string) => new Date(toTime(day)).getUTCDay();

export const addDays = (day: string, count: number) => toDay(toTime(day) + count * DAY_MS);

export function addMonths(month: string, count: number) {
  const first = new Date(toTime(firstOf(month)));
  return monthOf(toDay(first.setUTCMonth(first.getUTCMonth() + count)));
}

export function weekOf(day: string, firstDay: number) {
  const start = addDays(day, -((weekdayOf(day) - (firstDay % 7) + 7) % 7));
  return Array.from({ length: 7 }, (_, index) => addDays(start, index));
}

/** Whole weeks, so the first and the last may hold days of the neighbouring months. */
export function weeksOf(month: string, firstDay: number) {
  const weeks = Array.from({ length: 6 }, (_, index) => weekOf(addDays(firstOf(month), index * 7), firstDay));
  return weeks.filter(week => week.some(day => monthOf(day) === month));
}

/** A week belongs to the year that holds most of its days. */
export function weekNumberOf(week: readonly string[]) {
  const middle = week[3] ?? '';
  return Math.floor((toTime(middle) - toTime(`${middle.slice(0, 4)}-01-01`)) / DAY_MS / 7) + 1;
}

export interface CalendarDay {
  readonly dateString: string;
  readonly year: number;
  /** 1 for January. */
  readonly month: number;
  readonly day: number;
  /** Midnight in UTC. */
  readonly timestamp: number;
}

export const toCalendarDay = (day: string): CalendarDay => ({
  dateString: day,
  year: Number(day.slice(0, 4)),
  month: Number(day.slice(5, 7)),
  day: Number(day.slice(8)),
  timestamp: toTime(day),
});
