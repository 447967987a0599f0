import { type MomentInput, moment } from '@velmora/dates';

interface Options {
  /** Minutes by which each shift reaches out at its start, and at its end. */
  readonly beforePadding?: number;
  readonly afterPadding?: number;
  /** Now, unless given. */
  readonly time?: MomentInput;
}

/** All that a rule needs of the schedule's days. */
export type ShiftTimes = { readonly startTime: string; readonly endTime: string };
export type ShiftDays = Readonly<Record<string, { readonly assigned?: readonly ShiftTimes[] } | undefined>>;

/** Whether the time lies inside a shift; its very start and end do not count. */
export function isScheduledAt(days: ShiftDays | null | undefined, options: Options = {}) {
  const { beforePadding = 0, afterPadding = 0, time } = options;
  const holdsTime = ({ startTime, endTime }: ShiftTimes) =>
    moment(time).isBetween(
      moment(startTime).subtract(beforePadding, 'minutes'),
      moment(endTime).add(afterPadding, 'minutes'),
    );
  return Object.values(days ?? {}).some(day => day?.assigned?.some(holdsTime));
}
