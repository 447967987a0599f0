import { entriesOf } from '@velmora/platform/http';
import { Fragment, type ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { Metrics } from '../theme';

interface RowsProps<Item> {
  /** May be as a service sent it. */
  readonly of: readonly Item[] | null | undefined;
  readonly children: (item: Item, place: { readonly index: number; readonly isLast: boolean }) => ReactNode;
}

/** A short list that never changes its order, as those of an answer are. Their entries have no ids to key by. */
export function Rows<Item>({ of, children }: RowsProps<Item>) {
  const items = entriesOf(of);
  return items.map((item, index) => (
    <Fragment key={index}>{children(item, { index, isLast: index === items.length - 1 })}</Fragment>
  ));
}

/** Things side by side that scroll sideways, and take a tap even while the keyboard is open. */
export const Strip = ({ style, contentContainerStyle, ...others }: ScrollViewProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="always"
    style={[styles.strip, style]}
    contentContainerStyle={[styles.content, contentContainerStyle]}
    {...others}
  />
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  content: {
    gap: Metrics.margins.base,
    paddingHorizontal: Metrics.margins.large,
    paddingVertical: Metrics.margins.base,
  },
});
