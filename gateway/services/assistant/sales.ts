import type { Moment } from '@velmora/dates';
import { chance, type Item, type Store, startOfWeek, unitsSold } from '../../company';
import { type Asking, sum } from './asking';
import { daysFrom, ISO_DAY, later } from './calendar';

const OPENING_HOUR = 6;
const OPEN_HOURS = 17;
/** A store sells many more items than the catalogue here holds. The home tab's tiles count the same way. */
export const RANGE_FACTOR = 14;

export interface Period {
  readonly code: string;
  readonly name: string;
  readonly short: string;
  readonly days: readonly Moment[];
}

export function periodIn({ text, now }: Asking): Period {
  const since = (first: Moment) => daysFrom(first, now.diff(first, 'days') + 1);
  if (/\b(yesterday|ayer)\b/.test(text))
    return { code: 'yst', name: 'Yesterday', short: 'Yesterday', days: [later(now, -1)] };
  if (text.includes('last week'))
    return { code: 'lfw', name: 'Last week', short: 'Week', days: daysFrom(later(startOfWeek(now), -7), 7) };
  if (text.includes('week'))
    return { code: 'wtd', name: 'Week to date', short: 'WTD', days: since(startOfWeek(now)) };
  if (text.includes('month'))
    return { code: 'mtd', name: 'Month to date', short: 'MTD', days: since(now.clone().startOf('month')) };
  return { code: 'tdy', name: 'Today', short: 'Today', days: [now] };
}

/** How much of a day's trade is done. */
export function shareOf(day: Moment, now: Moment) {
  if (day.isBefore(now, 'day')) return 1;
  return Math.min(Math.max((now.hour() + now.minute() / 60 - OPENING_HOUR) / OPEN_HOURS, 0), 1);
}

export const unitsIn = (item: Item, days: readonly Moment[], store: Store, now: Moment) =>
  sum(days.map(day => unitsSold(item, day.format(ISO_DAY), store) * shareOf(day, now)));

export const salesOf = (range: readonly Item[], days: readonly Moment[], store: Store, now: Moment) =>
  RANGE_FACTOR * sum(range.map(item => item.price * unitsIn(item, days, store, now)));

/** A figure of the store and day that stays the same however often it is asked for. */
export const figure = ({ store }: Asking, day: Moment, name: string, least: number, most: number) =>
  Number((least + chance(name, store.number, day.format(ISO_DAY)) * (most - least)).toFixed(2));
