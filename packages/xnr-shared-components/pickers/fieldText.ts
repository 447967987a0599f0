import type { DateTimeChoice } from './types';

type Mode = DateTimeChoice['mode'];

const pad = (value: number, digits = 2) => String(value).padStart(digits, '0');

/** What the browser's date or time field holds. It goes by the wall clock, so no zone can shift the day. */
export const toFieldText = (mode: Mode, date: Date) =>
  mode === 'time'
    ? `${pad(date.getHours())}:${pad(date.getMinutes())}`
    : `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

/** `base` with the day, or the time of day, that the field holds. */
export function fromFieldText(mode: Mode, text: string, base: Date) {
  const [first = 0, second = 0, third = 1] = text.split(/[-:]/).map(Number);
  const date = new Date(base);
  if (mode === 'time') date.setHours(first, second, 0, 0);
  else date.setFullYear(first, second - 1, third);
  return date;
}
