import { moment } from '@velmora/dates';

export const formatTitle = (text?: string | null) =>
  (text ?? '').toLowerCase().replace(/(^| )[^ ]/g, start => start.toUpperCase());

export const monthAndDay = (isoDate: string) => moment(isoDate, moment.ISO_8601).format('MM/DD');

export const getNilPickText = (source?: string | null, isoDate?: string | null) =>
  `This item was ${source || 'Out-scanned'} ${isoDate ? `on ${monthAndDay(isoDate)}` : ''}`;

/** The four digits before the check digit: what a shelf label shows of a UPC. */
export const lastFourOf = (upc?: string | number | null) => String(upc ?? '').slice(-5, -1);
