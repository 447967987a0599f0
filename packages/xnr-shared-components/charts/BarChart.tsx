/*
 * Draws a bar chart as SVG and offers it to screen readers as one image whose label lists each
 * bar. The values first fix a whole-number step, the step fixes the scale in yOf, and grid lines,
 * bars and figures are all placed through that one scale.
 */
import { View, type ViewProps } from 'react-native';
import Svg, { G, Line, Rect, Text } from 'react-native-svg';
import { ColorScale } from '../theme/ColorScale';
import { range } from '../theme/values';
import { getFont } from '../typography/fonts';

export interface BarChartProps extends ViewProps {
  readonly labels: readonly string[];
  readonly values: readonly number[];
  readonly width: number;
  readonly height: number;
  /** Into how many bands the grid lines cut the value axis. */
  readonly segments?: number;
  readonly color?: string;
}

const MARGIN = { top: 20, bottom: 24, left: 36 };
const INK = ColorScale.gray[100];
const LETTERING = { fill: INK, fontSize: 12, fontFamily: getFont()?.fontFamily };

/** Bars from zero, each with its value above and its label below. */
export function BarChart({
  labels,
  values,
  width,
  height,
  segments = 3,
  color = ColorScale.blue[50],
  ...others
}: BarChartProps) {
  // NaN becomes 0 here, because a single NaN would make Math.max, and with it every position, NaN.
  // A value without a label gets an empty one.
  const bars = values.map((value, index) => ({ index, value: value || 0, label: labels[index] ?? '' }));
  // Whole numbers at every grid line, also when little or nothing was counted.
  const step = Math.ceil(Math.max(1, ...bars.map(({ value }) => value)) / segments);
  const floor = height - MARGIN.bottom;
  // SVG counts y downwards, so larger values give smaller results. With height 200, three segments
  // and a highest value of 7, step is 3 and the axis ends at 9: 0 lands on 176, 3 on 124 and 9 on
  // 20. Negative values stay on the floor.
  const yOf = (value: number) => floor - (Math.max(0, value) / (step * segments)) * (floor - MARGIN.top);
  // Without values this is Infinity, which does no harm as no bar is there to use it; the grid is
  // still drawn.
  const slot = (width - MARGIN.left) / bars.length;

  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={bars.map(({ label, value }) => `${label}: ${value.toFixed(0)}`).join(', ')}
      {...others}
    >
      <Svg width={width} height={height}>
        {range(segments + 1).map(line => (
          <G key={line} transform={`translate(0 ${yOf(line * step)})`}>
            <Line x1={MARGIN.left} x2={width} stroke={INK} strokeWidth={0.5} />
            <Text {...LETTERING} x={MARGIN.left - 6} y={4} textAnchor="end">
              {String(line * step)}
            </Text>
          </G>
        ))}
        {bars.map(({ index, value, label }) => (
          <G key={index} transform={`translate(${MARGIN.left + index * slot} 0)`}>
            <Rect x={1} y={yOf(value)} width={slot - 2} height={floor - yOf(value)} fill={color} />
            <Text {...LETTERING} x={slot / 2} y={yOf(value) - 4} textAnchor="middle">
              {value.toFixed(0)}
            </Text>
            <Text {...LETTERING} x={slot / 2} y={height - 8} textAnchor="middle">
              {label}
            </Text>
          </G>
        ))}
      </Svg>
    </View>
  );
}
