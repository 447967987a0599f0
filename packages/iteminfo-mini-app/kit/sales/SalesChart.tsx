/*
 * Draws the sales bars across the window's width, and a loader that imitates them with placeholder
 * bars over grid lines. The chart plots the first dataset only, so there must be at least one; the
 * sales card calls it only when there are labels.
 */
import { BarChart } from '@velmora/xnr-shared-components/charts';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import type { SalesSeries } from '../../state/salesCard';
import { AnimatedLoaderFill } from '../AnimatedLoaderFill';
import { Colors } from '../Colors';

export function SalesChart({
  labels,
  datasets,
  testID,
}: Pick<SalesSeries, 'labels' | 'datasets'> & { readonly testID?: string }) {
  // The hook renders again when the window changes size, so the chart follows a rotation: a window
  // 390 wide gives a chart of 370.
  const { width } = useWindowDimensions();
  return (
    <BarChart
      testID={testID}
      labels={labels}
      values={datasets[0].data}
      width={width - 20}
      height={175}
      segments={3}
      color={Colors.barFill}
      style={styles.chart}
    />
  );
}

/**
 * Each height is also its bar's key, so no two may be equal. The tallest, 115, stays within the
 * band's 165.
 */
const BAR_HEIGHTS = [98, 115, 82, 97, 67, 81, 110];
const GRID_LINES = [0, 54, 109, 164];

export const SalesChartLoader = () => (
  <View accessible role="progressbar" accessibilityLabel={TEXTS.LOADING} style={styles.loader}>
    <View style={styles.band}>
      {GRID_LINES.map(top => (
        <View key={top} style={[styles.gridLine, { top }]} />
      ))}
      {BAR_HEIGHTS.map(height => (
        <AnimatedLoaderFill key={height} style={{ width: 28, height }} />
      ))}
    </View>
    <View style={styles.footer}>
      <AnimatedLoaderFill style={styles.label} />
      <AnimatedLoaderFill style={styles.button} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  chart: { height: 200, justifyContent: 'center' },
  loader: { paddingHorizontal: '4.5%', paddingTop: 20, gap: 15 },
  band: { height: 165, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-around' },
  gridLine: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 1,
    backgroundColor: Colors.loaderBackgroundColor,
  },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { width: 140, height: 35 },
  button: { width: 106, height: 32, borderRadius: 16 },
});
