import type { DataPoint } from '../../components/AlternatingColorList';
import {
  type Figure,
  formatCurrency,
  formatPct,
  handleNonNumeric,
  NOT_AVAILABLE,
} from '../../format/numbers';
import { Colors } from '../../theme';

/** A change in per cent, with its sign, green for a rise and red for a fall. */
export function getPercentRowDetail(figure: Figure): Pick<DataPoint, 'value' | 'valueStyle'> {
  const change = handleNonNumeric(figure, Number);
  if (!change) return { value: formatPct(change) ?? NOT_AVAILABLE };
  const [sign, color] = change > 0 ? ['+', Colors.green28] : ['-', Colors.redC8];
  return { value: `${sign}${formatPct(Math.abs(change))}`, valueStyle: { color } };
}

export const dollars = (amount: Figure) => formatCurrency(amount) ?? NOT_AVAILABLE;

/** For figures of which the service sends 0 when it has none. */
export const dollarsUnlessZero = (amount: Figure) => dollars(Number(amount) || undefined);

/** How a ring shows a percentage: a rise fills it from the top, a fall fills it towards the top. */
export function getChartConfigData(value: number) {
  const actual = (y: number) => ({ x: 'Actual', y });
  const remaining = (y: number) => ({ x: 'Remaining', y });
  const size = Math.abs(value);
  if (value <= -100) return { isNegativeSales: true, data: [remaining(200)] };
  if (value < 0) return { isNegativeSales: true, data: [actual(100 - size), remaining(size)] };
  return {
    isNegativeSales: false,
    data: value >= 100 ? [actual(value)] : [actual(value), remaining(100 - value)],
  };
}
