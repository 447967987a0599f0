/*
 * White surfaces that other components are placed on: a full-width card, a narrower rounded one
 * with a shadow, and a row that wraps its children in cards. The caller's style comes after the
 * built-in one and so overrides it.
 */
import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from './Colors';

interface CardProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly children?: ReactNode;
}

export const Card = ({ style, testID = 'card', children }: CardProps) => (
  <View testID={testID} style={[styles.card, style]}>
    {children}
  </View>
);

export const RoundedCard = ({ style, testID = 'roundedcard', children }: CardProps) => (
  <View testID={testID} style={[styles.rounded, style]}>
    {children}
  </View>
);

/** Puts each child on a card of its own, side by side. */
export function CardStack({
  style,
  cardStyle,
  children,
}: CardProps & { readonly cardStyle?: StyleProp<ViewStyle> }) {
  // toArray drops null, undefined and booleans, so when every condition among the children fails,
  // no empty row with its margins is left behind.
  if (Children.toArray(children).length === 0) return null;
  // The same values get no card here either. A fragment counts as one child, so its contents share
  // a card.
  return (
    <View testID="Cardstack-View" style={[styles.stack, style]}>
      {Children.map(children, child => child && <Card style={[styles.stacked, cardStyle]}>{child}</Card>)}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', padding: '4.5%', marginBottom: 14, backgroundColor: Colors.white },
  stack: { width: '100%', flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  stacked: { flexShrink: 1 },
  rounded: {
    width: '90%',
    alignSelf: 'center',
    marginBottom: 14,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: `1px 1px 2px ${Colors.grey_aaa}`,
  },
});
