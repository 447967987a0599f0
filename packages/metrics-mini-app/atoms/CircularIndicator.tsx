/*
 * Draws a progress ring that fills clockwise from the top, in a colour picked by name. The name
 * selects a ready-made theme, which the provider hands down to the ring.
 */
import { CircularProgressIndicator, ColorScale, ThemeProvider } from '@velmora/xnr-shared-components';
import type { Figure } from '../services/answers';
import { formatPercentageValue } from './formats';

const ringIn = (color: string) => ({
  indicator: { circular: { default: { indicator: { color, backgroundColor: ColorScale.gray[10] } } } },
});

const indicatorThemes = new Map([
  ['green', ringIn(ColorScale.green[100])],
  ['yellow', ringIn(ColorScale.glimmet[100])],
]);

interface CircularIndicatorProps {
  /** Per cent. */
  readonly value: Figure;
  /** A name that has no theme leaves the ring grey. */
  readonly color?: string;
  readonly label: string;
  readonly testID?: string;
}

export function CircularIndicator({ value, color = '', ...others }: CircularIndicatorProps) {
  // The formatter takes a fraction and gives one decimal: 45.67 becomes 0.4567 and then "45.7". A
  // missing value draws an empty ring.
  const { percent } = formatPercentageValue((value ?? 0) / 100);
  return (
    <ThemeProvider theme={indicatorThemes.get(color)}>
      <CircularProgressIndicator {...others} value={percent} origin="top" fillDirection="clockwise" />
    </ThemeProvider>
  );
}
