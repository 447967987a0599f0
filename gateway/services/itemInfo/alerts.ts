/*
 * Lists those alerts of an item that come from one source, each with the details kept for its
 * type.
 */
import type { Item } from '../../company';
import { ALERT_SOURCES, type AlertType, specialCaseOf } from './specialCases';

const WEEK = 7 * 86_400_000;

/**
 * A type without an entry here is sent with its name alone. The date follows the time passed in:
 * the 1st gives the 8th, in UTC.
 */
const detailsAt = (now: number): Partial<Record<AlertType, object>> => ({
  HAZARD_MATERIAL: { displayMessage: 'Corrosive: use the red bucket' },
  ANNUAL_EVENT: { displayMessage: 'Holiday Deals event' },
  ITEM_HAS_SUGGESTED_PICKS: { quantity: 2 },
  DC_OUT: { getWellDate: new Date(now + WEEK).toISOString().slice(0, 10) },
});

export const alertsOf = (item: Item, source: (typeof ALERT_SOURCES)[AlertType], now: number) =>
  (specialCaseOf(item).alerts ?? [])
    .filter(alertType => ALERT_SOURCES[alertType] === source)
    .map(alertType => ({ alertType, ...detailsAt(now)[alertType] }));
