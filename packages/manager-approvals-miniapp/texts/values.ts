/*
 * Turns the raw value of an information entry into display text, in a format chosen by the entry's
 * styles. Currency is tested first, then date and time. A value that the chosen format can't read
 * comes out as its own text, and null or undefined as an empty one.
 */
import { moment } from '@velmora/dates';
import { CURRENCY, DATE_TIME, TIME } from '../constants';
import type { InformationEntry } from '../state/records';

// American conventions and dollars, in every language and country.

type Value = InformationEntry['value'];

const dollars = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' });

/** The number at the start of a value; NaN without one. */
export const leadingNumber = (value: Value) => Number.parseFloat(String(value));

export const handleCurrency = (value: Value) =>
  Number.isNaN(leadingNumber(value)) ? String(value ?? '') : dollars.format(leadingNumber(value));

function handleDateTime(value: Value) {
  // A number counts as milliseconds since the epoch; a text must be ISO 8601 to be valid.
  const time = typeof value === 'number' ? moment(value) : moment(value, moment.ISO_8601);
  return time.isValid() ? time.format('MM-DD-YYYY hh:mm A') : String(value ?? '');
}

/**
 * 3 reads "3", while 2.5 reads "2.500".
 */
const handleDecimals = (number: number) => (Number.isInteger(number) ? String(number) : number.toFixed(3));

export function handleDataTransform({ value, styles }: InformationEntry) {
  if (styles?.includes(CURRENCY)) return handleCurrency(value);
  if (styles?.includes(DATE_TIME) || styles?.includes(TIME)) return handleDateTime(value);
  return !styles?.length && !Number.isNaN(leadingNumber(value))
    ? handleDecimals(leadingNumber(value))
    : String(value ?? '');
}
