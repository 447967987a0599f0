/*
 * Draws the small texts of a metric card: a label, a trend with its arrow, and a flag for a
 * truck's status. The trend builds on the label and gives it the arrow's colour, so both change
 * together with the direction.
 */
import { ArrowLeftIcon, Body, Caption, ColorScale } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';
import type { TrendDirection } from './formats';
import { Value } from './values';

const { blue, gray, green, red } = ColorScale;

interface MetricLabelProps {
  readonly label: string;
  readonly color?: string;
  readonly testID?: string;
}

/** Its line is as high as puts it on the baseline of a value beside it. */
export function MetricLabel({ label, color = gray[160], testID }: MetricLabelProps) {
  return (
    <Body testID={testID} style={[styles.label, { color }]}>
      {label}
    </Body>
  );
}

const TREND_COLORS = { up: green[100], down: red[100], none: gray[100] };

interface MetricTrendProps {
  readonly direction: TrendDirection;
  readonly trendText: string;
  readonly testID?: string;
}

export function MetricTrend({ direction, trendText, testID }: MetricTrendProps) {
  const color = TREND_COLORS[direction];
  // The icon points left, so a clockwise quarter turn makes it point up and the opposite one down.
  // 'none' shares the upward turn and differs by its grey.
  const rotate = direction === 'down' ? '-90deg' : '90deg';
  return (
    <View testID={testID} style={styles.trend}>
      <View accessible role="img" aria-label={direction} style={[styles.arrow, { transform: [{ rotate }] }]}>
        <ArrowLeftIcon size={16} color={color} />
      </View>
      <MetricLabel label={trendText} color={color} />
    </View>
  );
}

export function MetricFlag({ status }: { readonly status?: string }) {
  const t = useTexts();
  // Any other status, a missing one included, shows a `Value` without props instead of a flag.
  if (status !== 'ARRIVED' && status !== 'ON_THE_WAY') return <Value />;
  const color = status === 'ARRIVED' ? blue[130] : gray[100];
  return (
    <View style={[styles.flag, { borderColor: color }]}>
      <Caption style={{ color }}>
        {t(status === 'ARRIVED' ? 'truckFreightCard.arrived' : 'truckFreightCard.onTheWay')}
      </Caption>
    </View>
  );
}

/**
 * A label's single line is 5 + 20 + 5 = 30 high. The 16 high arrow starts at 7, so its middle is
 * at 15, level with the text.
 */
const styles = StyleSheet.create({
  label: { flexShrink: 1, paddingVertical: 5, fontSize: 14, lineHeight: 20 },
  trend: { flexShrink: 1, flexDirection: 'row', alignItems: 'flex-start', gap: 2 },
  arrow: { marginTop: 7 },
  flag: { minHeight: 24, justifyContent: 'center', paddingHorizontal: 8, borderWidth: 1, borderRadius: 2 },
});
