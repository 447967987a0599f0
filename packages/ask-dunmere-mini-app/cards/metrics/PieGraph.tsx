/*
 * Draws a percentage as a pie, or as a ring when it has a label, with the chart component loaded
 * by dynamic import. getChartConfigData splits the value into slices and tells a fall from a rise;
 * the slice that stands for the figure is then coloured here and the other one turns grey.
 */
import { lazyScreen } from '@velmora/shared-navigation';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { Text } from '../../components/Text';
import { Colors, layout } from '../../theme';
import { getChartConfigData } from './figures';

const PieChart = lazyScreen(async () => (await import('@velmora/xnr-shared-components/charts')).PieChart);

/**
 * Taken off the outer radius: at size 76 the hole has a radius of 76 / 2 - 10 = 28.
 */
const RING_WIDTH = 10;

interface Props {
  /** In per cent. */
  readonly value: number | string;
  readonly size?: number;
  /** In place of both green and red. */
  readonly fillColor?: string;
  /** Outlines the slices. */
  readonly borderColor?: string;
  readonly centerLabel?: string;
  readonly centerLabelStyle?: StyleProp<TextStyle>;
  /** Under the graph. With either label it is a ring. */
  readonly label?: string;
  readonly labelStyle?: StyleProp<TextStyle>;
}

export function PieGraph({
  value,
  size = 76,
  fillColor,
  borderColor,
  centerLabel,
  label,
  ...labelStyles
}: Props) {
  // Text such as "85%" parses to 85, and text that doesn't start with a number becomes 0, so no
  // NaN reaches the slices.
  const { isNegativeSales, data } = getChartConfigData(
    (typeof value === 'string' ? parseInt(value, 10) : value) || 0,
  );
  // For -30 the slices are Actual 70 and Remaining 30, and Remaining is the one in red; for 30 it
  // is Actual, in green.
  const [filled, fill] = isNegativeSales ? ['Remaining', Colors.redDE] : ['Actual', Colors.green2A];
  const isRing = centerLabel || label;
  return (
    <View testID="PieChart" style={[layout.centered, layout.stack]}>
      <View style={{ width: size, height: size }}>
        <PieChart
          data={data.map(slice => ({
            ...slice,
            color: slice.x === filled ? (fillColor ?? fill) : Colors.grayE3E,
          }))}
          size={size}
          borderColor={borderColor}
          innerRadius={isRing ? size / 2 - RING_WIDTH : 0}
          gap={isRing ? 0.5 : 0}
          accessibilityLabel={centerLabel || `${value}%`}
        >
          <Text color={Colors.black} style={labelStyles.centerLabelStyle}>
            {centerLabel}
          </Text>
        </PieChart>
      </View>
      {label ? (
        <Text size="small" style={labelStyles.labelStyle}>
          {label}
        </Text>
      ) : null}
    </View>
  );
}
