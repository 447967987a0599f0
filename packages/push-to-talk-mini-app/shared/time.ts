/**
 * Converts milliseconds to whole hours, rounded to the nearest: 5,400,000 gives 2.
 */
export const HOUR_MS = 3_600_000;

export const getMillisecondsInHours = (milliseconds: number) => Math.round(milliseconds / HOUR_MS);
