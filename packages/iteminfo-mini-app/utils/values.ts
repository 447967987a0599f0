import { isRecord } from '@velmora/platform/http';

export const isObjectEmpty = (value: unknown) => isRecord(value) && Object.keys(value).length === 0;

/** The records of a list that a service sent; none when it sent something else. */
export const recordsOf = <Entry>(list: readonly Entry[] | null | undefined): Entry[] =>
  Array.isArray(list) ? list.filter(isRecord as (entry: Entry) => boolean) : [];

/** A text or a number as a service sent it. Item numbers go back to it in that form. */
export const plainValue = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? value : undefined;

/** Halves go away from zero. */
export function round(value: number, decimals = 0) {
  const scaled = Number((Math.abs(value) * 10 ** decimals).toFixed(6));
  return (Math.sign(value) * Math.round(scaled)) / 10 ** decimals || 0;
}

export const floorToHundredths = (value: number) => Math.floor(value * 100) / 100;

export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

export const average = (values: readonly number[]) => (values.length ? sum(values) / values.length : 0);

/** A printer's address: twelve hexadecimal digits without separators. */
export const macValidator = (value: string) => /^[0-9a-f]{12}$/i.test(value);

/** Twelve digits that add up as an item's barcode does. Hardly any printer's address is one. */
export const isUpc = (value: string) =>
  /^\d{12}$/.test(value) &&
  sum([...value].map((digit, index) => Number(digit) * (index % 2 ? 1 : 3))) % 10 === 0;
