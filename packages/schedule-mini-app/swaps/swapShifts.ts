/*
 * Brings schedule entries and the two halves of a swap message into the one shape of shift that
 * the swap screens use. `mapSwapToShift` does the work for all of them; the others rename fields
 * before it or adjust its result.
 */
import { DateUtils, dayKey } from '@velmora/wfm-ui/dates';
import { checkTimes, paidHours, parseEvents } from '../library/parsing';
import type { ScheduleEntry, SwapShiftPayload } from '../library/wireFormats';
import type { SwapShift } from '../routes';
import { getJobName } from './names';

const SEPARATOR = ' - ';

/**
 * The times are checked before anything is derived from them. The job is the description in the
 * first transition, left raw and undefined when there is none.
 */
export function mapSwapToShift({ scheduleId, shiftStartTime, shiftEndTime, events }: ScheduleEntry) {
  checkTimes(shiftStartTime, shiftEndTime);
  const { meals, transitions } = parseEvents(events, SEPARATOR);
  return {
    itemType: 'SHIFT',
    scheduleId,
    date: dayKey(shiftStartTime),
    job: transitions[0]?.jobDescription as SwapShift['job'],
    startTime: shiftStartTime,
    endTime: shiftEndTime,
    span: DateUtils.buildSpanString(shiftStartTime, shiftEndTime, SEPARATOR),
    meals,
    transitions,
    duration: paidHours(shiftStartTime, shiftEndTime, meals),
  };
}

export type MappedShift = ReturnType<typeof mapSwapToShift>;

export function mapGainedOrLostToShift({
  shiftId,
  scheduleId,
  shiftStart,
  shiftEnd,
  events,
}: SwapShiftPayload) {
  // Gives the payload the field names of a schedule entry. `shiftId` goes before `scheduleId`, and
  // without either the ID is empty.
  const entry = {
    scheduleId: shiftId ?? scheduleId ?? '',
    shiftStartTime: shiftStart,
    shiftEndTime: shiftEnd,
    events,
  };
  const shift = mapSwapToShift(entry);
  // Shortens the job here, whereas `mapSwapToShift` leaves that to whoever displays it.
  return { ...shift, job: getJobName(shift.job) };
}

/** The same shift with times such as "9:00am". */
export const withClockTimes = (shift: MappedShift) => ({
  ...shift,
  startTime: DateUtils.timeOfDay(shift.startTime),
  endTime: DateUtils.timeOfDay(shift.endTime),
});

/** Both sides of a swap as shifts, or nothing when one of them cannot be read: messages come as they are. */
export function swapObjectToNewSwapObject<
  Swap extends { lostShift?: SwapShiftPayload; gainedShift?: SwapShiftPayload },
>(swap: Swap | null | undefined) {
  // One side alone is not enough to show a swap.
  if (!swap?.lostShift || !swap.gainedShift) return undefined;
  try {
    const { lostShift, gainedShift, ...others } = swap;
    return {
      ...others,
      lostShift: mapGainedOrLostToShift(lostShift),
      gainedShift: mapGainedOrLostToShift(gainedShift),
    };
  } catch {
    return undefined;
  }
}
