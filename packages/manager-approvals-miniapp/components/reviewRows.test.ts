/*
 * Checks the review's rows and the text form of single values. A small builder makes count
 * requests that differ in choice and amounts, and the expected rows are compared as texts, order
 * included.
 */
import type { ApprovalRecord } from '../state/records';
import { t } from '../texts';
import { handleDataTransform } from '../texts/values';
import { generateAbsoluteAggregateForFlatList, generateChoicesForFlatList } from './reviewRows';

/**
 * The entry without styles must stay out of the sums, and the null entry must not break them.
 */
const aCount = (managerApprovalResult: string, units: number | string, dollars: number) =>
  ({
    subWorkType: 'ON_HAND_ADJUSTMENT',
    metadata: {
      managerApprovalResult,
      userInputOptions: { primaryActions: { actions: ['Approve', 'Deny'] } },
      information: [
        { key: 'newOnHand', value: 99 },
        null as never,
        { key: 'onHandAdjustment', value: units, styles: ['AGGREGATE_ABSOLUTE'] },
        { key: 'dollarAdjustment', value: dollars, styles: ['AGGREGATE_ABSOLUTE', 'CURRENCY'] },
      ],
    },
  }) as Partial<ApprovalRecord> as ApprovalRecord;

// The approved 'n/a' request raises the count to 3 but yields no amount above or below zero. The
// denied 7 and 70 stay out, so the net is 5 - 2 = 3 and 12.50 - 4.00 = 8.50.
test('the review counts all choices, and sums only what is approved', () => {
  const counts = [
    aCount('Approve', 5, 12.5),
    aCount('Approve', '-2', -4),
    aCount('Deny', 7, 70),
    aCount('Approve', 'n/a', 0),
    aCount('No Action', 1, 1),
  ];
  const rows = [...generateChoicesForFlatList(counts, t), ...generateAbsoluteAggregateForFlatList(counts, t)];

  expect(rows.map(({ key, value }) => `${key}: ${value}`)).toEqual([
    'Approved Counts: 3',
    'Denied Counts: 1',
    'On hand adjustment (Up): 5',
    'Dollar adjustment (Up): $12.50',
    'On hand adjustment (Down): -2',
    'Dollar adjustment (Down): -$4.00',
    'Total On hand adjustment: 3',
    'Total Dollar adjustment: $8.50',
  ]);
});

// The date is built from local time, so its row holds in any time zone; month 2 is March.
test.each([
  [1234.5, ['CURRENCY'], '$1,234.50'],
  ['soon', ['CURRENCY'], 'soon'],
  [new Date(2023, 2, 7, 15, 5).toISOString(), ['DATE_TIME'], '03-07-2023 03:05 PM'],
  ['soon', ['TIME'], 'soon'],
  ['007', undefined, '7'],
  [-0.0625, [], '-0.063'],
  ['1.10', ['AGGREGATE_ABSOLUTE'], '1.10'],
])('%s with the styles %s is shown as %s', (value, styles, text) => {
  expect(handleDataTransform({ key: 'any', value, styles })).toBe(text);
});
