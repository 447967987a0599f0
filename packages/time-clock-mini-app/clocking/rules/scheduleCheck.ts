/*
 * Tells whether a time falls within one of the shifts assigned on its own day, the day being taken
 * in the given zone. A missing schedule or day counts as no shifts and gives false.
 */
import type { ShiftDays, ShiftTimes } from '@velmora/schedule-mini-app/data';
import { getMomentObject, readTime, type TimeValue } from '../../shared/dates';
import { SCHEDULE_ITEM_TIME_FORMAT, SIMPLE_DATE_DASHES } from '../../shared/timeFormats';

const EARLIEST_CLOCK_IN_MINUTES = 15;

/** From a quarter of an hour before the shift up to the minute before its end. */
function mapAssignedScheduleItem(shift: Partial<ShiftTimes>, time: TimeValue, zone: string) {
  const start = readTime(shift.startTime, SCHEDULE_ITEM_TIME_FORMAT, zone);
  const end = readTime(shift.endTime, SCHEDULE_ITEM_TIME_FORMAT, zone);
  // A shift that lacks a readable start or end cannot match.
  if (!start || !end) return false;
  // For a shift from 08:00 to 16:00, 07:45 and 15:59:59 pass, while 07:44 and 16:00 do not.
  return getMomentObject(time, zone).isBetween(
    start.subtract(EARLIEST_CLOCK_IN_MINUTES, 'minutes'),
    end,
    'minute',
    '[)',
  );
}

export function isScheduledCheck(schedule: ShiftDays | null | undefined, time: TimeValue, zone: string) {
  const day = getMomentObject(time, zone).format(SIMPLE_DATE_DASHES);
  const assigned = schedule?.[day]?.assigned ?? [];
  return assigned.some(shift => mapAssignedScheduleItem(shift, time, zone));
}
