/*
 * Fetches the shifts for which an associate could swap one of their own and files them by day. The
 * answer of the service becomes pairs of a name and a mapped shift, which `groupByDay` then
 * arranges.
 */
import { moment } from '@velmora/dates';
import { isHttpError, textOf } from '@velmora/platform/http';
import { getPossibleSwaps } from '../library/operations';
import { groupBy } from '../library/parsing';
import type { ScheduleAssociate } from '../library/records';
import type { ScheduleEntry } from '../library/wireFormats';
import type { SwapShift } from '../routes';
import { type MappedShift, mapSwapToShift } from './swapShifts';

export interface PossibleSwap {
  readonly associateName?: string;
  readonly shift: MappedShift;
}

/**
 * With a deadline of 120, a shift that starts in 120 minutes is too close and one in 121 is not.
 * The comparison is negated so that an unreadable time, whose difference is NaN, also counts as
 * too close.
 */
export const isTooClose = (shift: SwapShift | undefined, swapDeadline: number) =>
  !(moment(shift?.startTime).diff(moment(), 'minutes') > swapDeadline);

const isOutsideSwapWindow = (error: unknown) =>
  isHttpError<{ developerMessage?: string }>(error) &&
  String(error.response?.data?.developerMessage).includes('OriginalShiftIsNotInAvailableSwapWindow');

export async function fetchPossibleSwaps(
  associate: ScheduleAssociate,
  shift: SwapShift,
): Promise<PossibleSwap[]> {
  try {
    const { associates } = await getPossibleSwaps({ ...associate, shiftId: shift.scheduleId ?? '' });
    // This passes through the catch below to the caller, so a broken answer is not taken for an
    // empty one.
    if (!associates) throw new Error('The answer holds no associates');
    return associates.map(({ employeeName, weeks }) => ({
      associateName: textOf(employeeName),
      shift: mapSwapToShift(weeks?.[0]?.schedules?.[0] as ScheduleEntry),
    }));
  } catch (error) {
    // Here the refusal is an answer in itself: there is nothing to swap with.
    if (isOutsideSwapWindow(error)) return [];
    throw error;
  }
}

/** The swaps by day, with every day of the week that is still to come. Without any swap there are no days. */
export function groupByDay(swaps: readonly PossibleSwap[], week: readonly string[], today: string) {
  if (swaps.length === 0) return [];
  const groups = groupBy(swaps, swap => swap.shift.date);
  // A past day stays if it has a swap. The comparison and the sort work on text, so the days must
  // be written in a form whose alphabetical order is that of the dates.
  const days = new Set([...Object.keys(groups), ...week.filter(day => day >= today)]);
  return [...days].sort().map(day => ({ day, swaps: groups[day] ?? [] }));
}
