/*
 * Shows a span by the store's wall clock but measures it between the two instants, so the hours
 * stay right even if the offsets at its ends differ.
 */
import type { MomentInput } from '@velmora/dates';
import { parseDate, wallClock } from './days';

const HOUR_MS = 60 * 60 * 1000;

/** "9:00am" */
export const timeOfDay = (time: MomentInput) => wallClock(time).format('h:mma');

export const buildSpanString = (start: MomentInput, end: MomentInput, separator = ' – ') =>
  timeOfDay(start) + separator + timeOfDay(end);

/** In hours, whichever of the two comes first. */
export const calculateDuration = (start: MomentInput, end: MomentInput) =>
  Math.abs(parseDate(end).diff(parseDate(start))) / HOUR_MS;
