/*
 * Turns raw figures into the large text of a card. MetricNumber, MetricCurrency and
 * MetricPercentage first test their input with isFigure, then format it, and hand text and unit to
 * Value. A missing figure travels on as an undefined text, so the choice of placeholder is left to
 * Value. MetricFraction draws its own text, since it depends on two figures.
 */
import { Body, Display, Display2 } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { EMPTY_VALUE_DISPLAY_STRING } from '../constants';
import type { Figure } from '../services/answers';
import { formatNumber, formatPercentageValue, isFigure, truncateCurrencyValue } from './formats';

interface Tested {
  readonly testID?: string;
}

/** Without a text it says that there is no value. */
export function Value({
  text,
  unit,
  testID,
}: Tested & { readonly text?: string; readonly unit?: string | null }) {
  // The placeholder never gets a unit: the unit needs a non-empty text beside it, while the
  // placeholder stands in only for a text that is null or undefined.
  return (
    <Display testID={testID} style={styles.value}>
      {text ?? EMPTY_VALUE_DISPLAY_STRING}
      {text && unit ? <Body style={styles.value}>{unit}</Body> : null}
    </Display>
  );
}

interface MetricNumberProps extends Tested {
  readonly number: Figure;
  readonly unit?: string;
  readonly decimals?: boolean;
}

export function MetricNumber({ number, unit, decimals, testID }: MetricNumberProps) {
  // With decimals the formatter is given 2, otherwise 0.
  const text = isFigure(number) ? formatNumber(number, decimals ? 2 : 0) : undefined;
  return <Value testID={testID} text={text} unit={unit} />;
}

export function MetricCurrency({ value, testID }: Tested & { readonly value: Figure }) {
  const parts = isFigure(value) ? truncateCurrencyValue(value) : undefined;
  return <Value testID={testID} text={parts?.currency} unit={parts?.postfix} />;
}

/** Of a fraction: 0.5 is 50 %. */
export function MetricPercentage({ percentage, testID }: Tested & { readonly percentage: Figure }) {
  const parts = isFigure(percentage) ? formatPercentageValue(percentage) : undefined;
  return <Value testID={testID} text={parts?.percent} unit={parts?.postfix} />;
}

interface MetricFractionProps extends Tested {
  readonly numerator: Figure;
  readonly denominator: Figure;
}

/**
 * Both figures must be present: 3 and 8 give "3/8", but 3 without a denominator gives the
 * placeholder, not half a fraction.
 */
export function MetricFraction({ numerator, denominator, testID }: MetricFractionProps) {
  return (
    <Display2 testID={testID} style={styles.value}>
      {isFigure(numerator) && isFigure(denominator)
        ? `${numerator}/${denominator}`
        : EMPTY_VALUE_DISPLAY_STRING}
    </Display2>
  );
}

const styles = StyleSheet.create({ value: { fontSize: 24, lineHeight: 36 } });
