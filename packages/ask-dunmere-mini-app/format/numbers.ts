/** A figure as the services send it. */
export type Figure = number | string | null | undefined;

/**
 * The space belongs to the unit, because `appendUnits` puts none between: 8 becomes "8 hrs".
 */
export const TimeUnits = { HOURS: ' hrs' } as const;
export const MathUnits = { PCT: '%', NEG: '-' } as const;

export const NOT_AVAILABLE = 'N/A';

const dollars = (decimals: number) =>
  new Intl.NumberFormat('en-US', {
    style: 'currency',
    currency: 'USD',
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  });

export const currencyFormatter = dollars(0);
export const currencyFormatter2D = dollars(2);

/** False for a gap, which the services leave as nothing, null or an empty text. */
export const isZeroOrTruthy = (value: unknown) => value === 0 || !!value;

/**
 * Gives undefined for a gap and for text that is no number, such as "abc". The text "0" is
 * neither, so it is formatted as 0.
 */
export const handleNonNumeric = <Result>(value: Figure, format: (value: number) => Result) =>
  isZeroOrTruthy(value) && !Number.isNaN(Number(value)) ? format(Number(value)) : undefined;

/**
 * The value is returned as it came: a numeric text stays text.
 */
export const numberOrDefault = <Fallback>(value: Figure, fallback: Fallback) =>
  isZeroOrTruthy(value) ? (value as number | string) : fallback;

export const appendUnits = (value: Figure, units: string) =>
  isZeroOrTruthy(value) && units ? `${value}${units}` : undefined;

/**
 * Up to 999 the value comes back unchanged, so the result may be a number or a text. 999.5 is
 * already "1.0k".
 */
export const roundThousandsPlace = (value: Figure) =>
  handleNonNumeric(value, number => (Math.abs(number) > 999 ? `${(number / 1000).toFixed(1)}k` : value));

export const formatPct = (value: Figure) =>
  handleNonNumeric(value, number => number.toFixed(1) + MathUnits.PCT);

export const formatNum = (value: Figure) => handleNonNumeric(value, number => number.toFixed(0));
/**
 * `format` can be passed without its formatter, since `Intl.NumberFormat` hands it out already
 * bound.
 */
export const formatCurrency = (value: Figure) => handleNonNumeric(value, currencyFormatter.format);
export const formatCurrency2D = (value: Figure) => handleNonNumeric(value, currencyFormatter2D.format);

export const negativeNumberEuphemism = (text: string) =>
  text.startsWith(MathUnits.NEG) ? `(${text.slice(1)})` : text;

/**
 * Matches the gaps inside a number that have a multiple of three digits after them: in 1234567
 * those before 234 and 567.
 */
export const addCommas = (value: Figure) =>
  isZeroOrTruthy(value) ? String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',') : undefined;

/**
 * The index is the number of times the amount was divided by 1000.
 */
const MAGNITUDES = ['', 'k', 'm', 'b', 't'];

/** "$1.23k", "-$2.50m". A missing amount is zero dollars. */
export function abbreviateCurrency(value: Figure) {
  // Text that is no number also counts as 0 here, unlike in the formatters above, which give
  // undefined.
  let amount = Number(value) || 0;
  let magnitude = 0;
  // What would round to 1,000.00 moves up too.
  while (Math.abs(amount) >= 999.995 && magnitude < MAGNITUDES.length - 1) {
    amount /= 1000;
    magnitude++;
  }
  // -1234.5 was divided once, to -1.2345, and reads "-$1.23k". Past the last suffix the amount
  // just grows: 1.234e15 reads "$1,234.00t".
  return currencyFormatter2D.format(amount) + MAGNITUDES[magnitude];
}
