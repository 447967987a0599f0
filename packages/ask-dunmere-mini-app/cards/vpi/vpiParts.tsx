/*
 * Small parts shared by the cards about pushed items: a picture, a number of points and a labelled
 * fact. Each copes with a missing value itself, so the cards can pass on optional fields
 * unchecked.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '../../components/Icon';
import { Picture } from '../../components/Picture';
import { Bold, Text } from '../../components/Text';
import { addCommas, type Figure, isZeroOrTruthy, NOT_AVAILABLE } from '../../format/numbers';
import { Colors, layout, Metrics } from '../../theme';

/** The service names its pictures by plain HTTP, which phones refuse to load. */
export const VpiImage = ({ url, size }: { readonly url?: string; readonly size: number }) => (
  <View style={[layout.boxed, !url && { backgroundColor: Colors.grayE6E }]}>
    {url ? (
      <Picture uri={url.replace(/^http:/, 'https:')} size={size} />
    ) : (
      <View style={{ width: size, height: size }} />
    )}
  </View>
);

/**
 * The dash-like fallback stands in only when the formatter returns null or undefined.
 */
export const Points = ({ label, points }: { readonly label?: string; readonly points: Figure }) => (
  <View style={[layout.row, { gap: Metrics.margins.xsmall }]}>
    {label ? <Text>{label}</Text> : null}
    <Icon icon="points" size={Metrics.icons.xxtiny} />
    <Text bold>{addCommas(points) ?? NOT_AVAILABLE}</Text>
  </View>
);

/**
 * The test lets a 0 through as a real value, such as none on hand, where plain truthiness would
 * hide it.
 */
export const Fact = ({ label, children }: { readonly label: string; readonly children?: ReactNode }) => (
  <Text>
    {label}:{' '}
    <Bold style={{ color: Colors.gray2e2 }}>{isZeroOrTruthy(children) ? children : NOT_AVAILABLE}</Bold>
  </Text>
);
