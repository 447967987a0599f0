import type { CountQuantities, CountsItem } from '../services/records';

export type Step = 'plus' | 'minus';

export const MOST_WHOLE = 99_999;
const MOST = 99_999.99;

function tidy(text: string, allowsDecimals: boolean) {
  const [whole = '', ...fractions] = text.trim().replaceAll(',', '').split('.');
  if (!allowsDecimals) return whole + fractions.join('');
  return fractions[0] === undefined ? whole : `${whole}.${fractions[0].slice(0, 2)}`;
}

/** The entry after a keystroke or a step; nothing when it is refused. Nobody can count less than none. */
export function acceptEntry(text: string, step: Step | undefined, allowsDecimals: boolean) {
  const tidied = tidy(text, allowsDecimals);
  const entry = step ? String(Number(tidied) + (step === 'plus' ? 1 : -1)) : tidied;
  return /^\d*\.?\d*$/.test(entry) && Number(entry) <= MOST ? entry : undefined;
}

const toHundredths = (quantity: number) => Number(quantity.toFixed(2));

/** The associate counts the sales floor only; on hand is that plus what the backroom holds. */
export function quantitiesFor(item: CountsItem, salesFloorCount: number): CountQuantities {
  const originalOnHand = item.onHand ?? 0;
  const newOnHand = toHundredths(salesFloorCount + (item.backroomQuantity ?? 0));
  return {
    newOnHand,
    originalOnHand,
    onHandAdjustment: toHundredths(newOnHand - originalOnHand),
    financialQuantity: newOnHand,
  };
}
