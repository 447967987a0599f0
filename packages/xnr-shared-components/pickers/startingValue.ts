/*
 * Gives the date a picker opens at: value or else now, moved to the nearest bound when outside the
 * range.
 */
import { clamp } from '../theme/values';
import type { DateTimePickerModalProps } from './types';

export function startingValue({
  value,
  minimumDate,
  maximumDate,
}: Pick<DateTimePickerModalProps, 'value' | 'minimumDate' | 'maximumDate'>) {
  // A missing bound becomes infinite, so clamping leaves that side open.
  const earliest = minimumDate?.getTime() ?? Number.NEGATIVE_INFINITY;
  const latest = maximumDate?.getTime() ?? Number.POSITIVE_INFINITY;
  // An invalid date has NaN as its time and so also falls back to now.
  return new Date(clamp(value?.getTime() || Date.now(), earliest, latest));
}
