/*
 * Renders the paths from slicePaths as a pie or ring, with the children centred on top. Screen
 * readers get one image that names each entry of the data, including those not above 0, which are
 * not drawn.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { type Slice, slicePaths } from './slicePaths';

export interface PieChartProps extends ViewProps {
  /** Drawn clockwise from the top. */
  readonly data: readonly Slice[];
  readonly size: number;
  /** Above 0 it makes a ring, with the children in its middle. */
  readonly innerRadius?: number;
  /** Degrees between two slices. */
  readonly gap?: number;
  /** Outlines the slices. */
  readonly borderColor?: string;
}

export function PieChart({
  data,
  size,
  innerRadius = 0,
  gap = 0,
  borderColor,
  style,
  children,
  ...others
}: PieChartProps) {
  // The viewBox starts at minus the radius, so that 0 0 is the centre, as slicePaths expects: size
  // 100 gives "-50 -50 100 100". The absolute position of the Svg keeps it from pushing the
  // children aside.
  const radius = size / 2;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={data.map(({ x, y }) => `${x}: ${y}`).join(', ')}
      {...others}
      style={[styles.centered, { width: size, height: size }, style]}
    >
      <Svg width={size} height={size} viewBox={`${-radius} ${-radius} ${size} ${size}`} style={styles.behind}>
        {slicePaths(data, radius, innerRadius, gap).map(({ path, color }) => (
          <Path key={path} d={path} fill={color} stroke={borderColor} />
        ))}
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  centered: { alignItems: 'center', justifyContent: 'center' },
  behind: { position: 'absolute' },
});
