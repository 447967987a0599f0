/*
 * Turns approval records into the label and value rows of a review. One function counts requests
 * by offered action; the other takes the styled amounts of the approved requests, sums them by
 * label and formats the sums. Labels are looked up in the current texts first, so entries whose
 * labels read the same are added together.
 */
import {
  AGGREGATE_ABSOLUTE,
  AGGREGATE_ABSOLUTE_SUM,
  CURRENCY,
  MANUAL_ORDER_APPROVALS,
  ON_HAND_ADJUSTMENT,
  POSITIVE_ACTIONS,
} from '../constants';
import { type ApprovalRecord, actionsOf, choiceOf, informationOf } from '../state/records';
import { type Texts, textFor } from '../texts';
import { handleCurrency, leadingNumber } from '../texts/values';

export interface ReviewRow {
  readonly key: string;
  readonly value: string;
  readonly styles?: readonly string[];
}

interface Amount {
  readonly label: string;
  readonly amount: number;
  readonly styles: readonly string[];
}

const SUFFIXES: Readonly<Record<string, string>> = {
  [MANUAL_ORDER_APPROVALS]: 'Order',
  [ON_HAND_ADJUSTMENT]: 'Count',
};

/** How many requests have each of the actions on offer. */
export function generateChoicesForFlatList(approvals: readonly ApprovalRecord[], t: Texts): ReviewRow[] {
  // The first record with metadata sets the actions and the suffix for the whole list, so the
  // records should share one work type.
  const first = approvals.find(({ metadata }) => metadata);
  const suffix = SUFFIXES[first?.subWorkType ?? ''] ?? 'Approval';
  // Both sides are compared in lower case, so 'APPROVE' on offer matches a stored 'Approve'. An
  // action that nobody chose still gets a row, with 0.
  return actionsOf(first).map(action => ({
    key: textFor(t, action.toLowerCase() + suffix) ?? action,
    value: String(
      approvals.filter(approval => choiceOf(approval).toLowerCase() === action.toLowerCase()).length,
    ),
  }));
}

/** One sum a label, in the order in which the labels first come, with the styles of the first. */
function sumByLabel(amounts: readonly Amount[]) {
  const sums = new Map<string, Amount>();
  for (const one of amounts) {
    const sum = sums.get(one.label);
    // The spread makes a new object, so the amounts passed in stay as they were. Setting a known
    // label again keeps its place in the map.
    sums.set(one.label, sum ? { ...sum, amount: sum.amount + one.amount } : one);
  }
  return [...sums.values()];
}

/**
 * Without the rounding, 0.1 + 0.2 would be shown as 0.30000000000000004 instead of 0.3.
 */
const handleFormatting = (key: string, { amount, styles }: Amount): ReviewRow => ({
  key,
  // Fifteen digits: what lies beyond is the noise of adding fractions.
  value: styles.includes(CURRENCY) ? handleCurrency(amount) : String(Number(amount.toPrecision(15))),
  styles,
});

/** Over the approved requests: the increases, the decreases, and their net totals. */
export function generateAbsoluteAggregateForFlatList(approvals: readonly ApprovalRecord[], t: Texts) {
  const amounts = approvals
    .filter(approval => POSITIVE_ACTIONS.includes(choiceOf(approval)))
    .flatMap(informationOf)
    .filter(({ styles }) => styles?.includes(AGGREGATE_ABSOLUTE))
    .map(({ key, value, styles }) => ({
      label: (textFor(t, key) ?? key).trim(),
      amount: leadingNumber(value),
      styles: styles ?? [],
    }));
  // Zero passes neither this filter nor the next, and nor does NaN, so such amounts make no row.
  const up = sumByLabel(amounts.filter(({ amount }) => amount > 0));
  const down = sumByLabel(amounts.filter(({ amount }) => amount < 0));

  // Amounts of 5 and -2 under one label give the rows 5, -2 and 3. A label with increases alone
  // still gets a total, equal to its increase.
  return [
    ...up.map(sum => handleFormatting(`${sum.label} (${t('approvals.up')})`, sum)),
    ...down.map(sum => handleFormatting(`${sum.label} (${t('approvals.down')})`, sum)),
    ...sumByLabel([...up, ...down]).map(sum =>
      handleFormatting(`${t('approvals.total')} ${sum.label}`, {
        ...sum,
        styles: [...sum.styles, AGGREGATE_ABSOLUTE_SUM],
      }),
    ),
  ];
}
