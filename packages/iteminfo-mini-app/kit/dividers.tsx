/*
 * Thin coloured lines that separate content, across or down, with a preset for lists.
 */
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Colors } from './Colors';

interface HorizontalDividerProps {
  readonly color?: string;
  readonly height?: number;
  readonly testID?: string;
}

export const HorizontalDivider = ({
  color = Colors.dividerGrey,
  height = 1,
  testID = 'horizontal-divider',
}: HorizontalDividerProps) => (
  <View testID={testID} style={{ width: '100%', height, backgroundColor: color }} />
);

interface VerticalDividerProps {
  readonly width?: number;
  readonly height?: DimensionValue;
  readonly color?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Without a height, the line stretches to that of the row it stands in. The style comes last and
 * can override any of the other props.
 */
export const VerticalDivider = ({
  width = 1,
  height,
  color = Colors.dividerGrey,
  style,
}: VerticalDividerProps) => (
  <View style={[{ width, height, alignSelf: 'stretch', backgroundColor: color }, style]} />
);

/**
 * Takes no props, so it can be passed to a list as its separator component.
 */
export const ListSeparator = () => <HorizontalDivider color={Colors.dividerBgGrey} />;
