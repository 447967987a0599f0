import { aUser, fakeServer } from '@velmora/platform/testing';
import type { ScheduleEntry } from './library/wireFormats';

/** Flags are only fetched for a user whose record has a division. */
export const aScheduledUser: typeof aUser = fields => aUser({ division: '1', ...fields });

/** The service's own names, such as "swapShifts" or "freshLimit=15". */
export const answerFlags = (...flags: string[]) => fakeServer.answer('/hvlt/auxiliary/', { data: { flags } });

interface Wishes {
  readonly id?: string;
  readonly job?: string;
  readonly meal?: readonly [start: string, end: string];
}

/** A shift as the service sends it, from times such as "09:00" on the device's clock. */
export function aShift(date: string, start: string, end: string, wishes: Wishes = {}): ScheduleEntry {
  const { id = `${date}-${start}`, job = '0470: Stocker', meal } = wishes;
  const times = (from: string, to: string) => ({
    startTime: `${date}T${from}:00`,
    endTime: `${date}T${to}:00`,
  });
  const whole = times(start, end);
  return {
    scheduleId: id,
    shiftStartTime: whole.startTime,
    shiftEndTime: whole.endTime,
    events: [
      { type: 'JOB', jobCode: job.slice(0, 4), jobDescription: job, ...whole },
      ...(meal ? [{ type: 'MEAL', ...times(...meal) }] : []),
    ],
  };
}

/** The answer to a request for assigned shifts, all in the week that begins on the Saturday. */
export const aWeek = (saturday: string, ...schedules: ScheduleEntry[]) => ({
  associates: [{ weeks: [{ scheduleWeekStartDate: saturday, schedules }] }],
});
