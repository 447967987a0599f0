import { moment } from '@velmora/dates';
import { EMPTY_VALUE_DISPLAY_STRING } from '../constants';
import type { Figure } from '../services/answers';

const UNITS = [
  [1e12, 't'],
  [1e9, 'b'],
  [1e6, 'm'],
  [1e3, 'k'],
] as const;

/** Zero is a figure, and so is a number in a text. */
export const isFigure = (value: unknown): value is number =>
  (typeof value === 'number' || (typeof value === 'string' && value !== '')) &&
  Number.isFinite(Number(value));

/** Halves go up, also those such as 1.005 that a binary fraction holds a little too low. */
function fixed(value: number, decimals: number) {
  const scaled = Number((value * 10 ** decimals).toPrecision(15));
  return (Math.round(scaled) / 10 ** decimals).toFixed(decimals);
}

export const formatNumber = (value: number, decimals = 0) =>
  fixed(value, decimals).replace(/\B(?=(\d{3})+(?!\d))/g, ',');

export const toInteger = (value: number | string) => fixed(Number(value), 0);

export function truncateCurrencyValue(value: number) {
  const [unit, postfix] = UNITS.find(([least]) => Math.abs(value) >= least) ?? [1, null];
  return { currency: `${value < 0 ? '-' : ''}$${fixed(Math.abs(value) / unit, 1)}`, postfix };
}

export const formatPercentageValue = (fraction: number) => ({
  percent: fixed(fraction * 100, 1),
  postfix: '%',
});

export type TrendDirection = 'up' | 'down' | 'none';

/** Of a change in per cent. */
export function getTrendInfo(change: Figure): { direction: TrendDirection; trendingPercentage: string } {
  if (!isFigure(change)) return { direction: 'none', trendingPercentage: EMPTY_VALUE_DISPLAY_STRING };
  const direction = change > 0 ? 'up' : change < 0 ? 'down' : 'none';
  return { direction, trendingPercentage: `${fixed(Math.abs(change), 1)}%` };
}

export const getProgressIndicatorValue = (done: Figure, total: Figure) =>
  Number(total) ? (100 * (done ?? 0)) / Number(total) : 100;

/** The services' update times are in UTC, whether they say so or not. */
const toLocalTime = (timestamp?: string) => moment.utc(timestamp ?? undefined, moment.ISO_8601).local();

/** Nothing for a time that is missing or unreadable. */
export function toLocalTimeFromNow(timestamp?: string) {
  const time = toLocalTime(timestamp);
  if (!time.isValid()) return undefined;
  const words = time.startOf('second').fromNow();
  return words.replace(' hours', 'h').replace(' minutes', 'm').replace('a few seconds', '1m');
}

export function getDayOfTheWeek(timestamp?: string, useYesterday = false) {
  const time = toLocalTime(timestamp);
  if (!time.isValid() || time.isSame(moment(), 'day')) return 'Today';
  return useYesterday && time.isSame(moment().subtract(1, 'day'), 'day') ? 'Yesterday' : time.format('dddd');
}

/** A truck's time without an offset is local. */
export function getCalendarFormat(timestamp?: string) {
  const time = moment(timestamp, moment.ISO_8601);
  return time.isValid() ? time.format('M/D [at] h:mma') : EMPTY_VALUE_DISPLAY_STRING;
}
