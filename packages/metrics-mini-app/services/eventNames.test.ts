/*
 * Pins how camel case splits into words and how long an entity name may be.
 */
import { camelToScreamingSnake, getMaxEntityNameLength } from './eventNames';

test.each([
  ['getSalesSummaryStore', 'GET_SALES_SUMMARY_STORE'],
  ['getHTTPResponse', 'GET_HTTP_RESPONSE'],
  ['Sales2Stores', 'SALES2_STORES'],
  ['planB', 'PLAN_B'],
])('%s is written %s', (camel, snake) => {
  expect(camelToScreamingSnake(camel)).toBe(snake);
});

test('the longest entity name still fits into an event name of 40 characters', () => {
  // 40 less the 8 characters of "metrics_" and the 4 of "_req" leaves 28.
  expect(`metrics_${'x'.repeat(getMaxEntityNameLength())}_req`).toHaveLength(40);
});
