/*
 * Turns names into upper snake case, works out the room for an entity name, and picks an object's
 * values in a given order.
 */
import {
  ANALYTICS_FAILURE_EVENT_SUFFIX,
  ANALYTICS_LOG_KEY,
  ANALYTICS_REQUEST_EVENT_SUFFIX,
  ANALYTICS_SUCCESS_EVENT_SUFFIX,
} from '../constants';

const LONGEST_EVENT_NAME = 40;

const SUFFIXES = [
  ANALYTICS_REQUEST_EVENT_SUFFIX,
  ANALYTICS_SUCCESS_EVENT_SUFFIX,
  ANALYTICS_FAILURE_EVENT_SUFFIX,
];

/** Of an event name such as "metrics_sales_summary_req", what is left for the entity. */
export function getMaxEntityNameLength() {
  const longestSuffix = Math.max(...SUFFIXES.map(suffix => suffix.length));
  // Both separators are counted here, the one after the log key and the one before the suffix.
  return LONGEST_EVENT_NAME - `${ANALYTICS_LOG_KEY}__`.length - longestSuffix;
}

/** "getHTTPResponse" gives "GET_HTTP_RESPONSE". */
export const camelToScreamingSnake = (text: string) =>
  text.replace(/(?!^)([A-Z][a-z\d]+|[A-Z][A-Z\d]*(?=[A-Z]|\b))/g, '_$1').toUpperCase();

/**
 * A key without a value still gives undefined, so later values keep their positions.
 */
export const convertObjectToInOrderValues = <Fields extends object, Key extends keyof Fields>(
  record: Fields,
  keys: readonly Key[],
) => keys.map(key => record[key]);
