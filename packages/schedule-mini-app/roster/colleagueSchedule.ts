import { parseShift, sumOfHours } from '../library/parsing';
import type { ScheduleItems, ScheduleShift } from '../library/records';
import { getAssociate5WeekSchedule } from '../library/rosterQueries';
import type { FiveWeeks, StoreShift } from '../library/wireFormats';
import type { Colleague } from '../routes';
import { TelemetryClient } from '../workflows/telemetry';

/** Here the hours are those of the jobs less the meals. A shift without a job goes by its own length. */
function toShift({ scheduleId, startTime, endTime, events }: StoreShift): ScheduleShift {
  const shift = parseShift({ scheduleId, shiftStartTime: startTime, shiftEndTime: endTime, events });
  const { transitions = [], meals = [] } = shift;
  return transitions.length
    ? { ...shift, duration: (sumOfHours(transitions) - sumOfHours(meals)).toFixed(2) }
    : shift;
}

function toItems(answer: FiveWeeks, days: readonly string[]): ScheduleItems {
  const weeks = [1, 2, 3, 4, 5].map(week => (answer[`week${week}`] ?? []).map(toShift));
  const hours = weeks.map(shifts => shifts.reduce((sum, shift) => sum + Number(shift.duration), 0));
  return Object.fromEntries(
    days.map((day, index) => [
      day,
      {
        weeklyHours: String(hours[Math.floor(index / 7)]),
        assigned: weeks.flat().filter(shift => shift.date === day),
      },
    ]),
  );
}

/** `days` are five whole weeks. Nothing of them is kept in the store or on the device. */
export async function fetchColleagueSchedule({ userId, site }: Colleague, days: readonly string[]) {
  const startDate = days[0] ?? '';
  try {
    const answer = await getAssociate5WeekSchedule(userId, site, startDate);
    if (!answer) throw new Error('The answer holds no schedule');
    const items = toItems(answer, days);
    TelemetryClient.logEvent('gotRosterAssocSched', { userId, site, startDate });
    return items;
  } catch (error) {
    TelemetryClient.logEvent('errorRosterAssocSched', { userId, site, startDate });
    throw error;
  }
}
