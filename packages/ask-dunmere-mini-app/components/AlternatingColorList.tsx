/*
 * Lists items in padded rows, striping every second one unless told not to. Both layouts, the
 * scrolling FlatList and the plain View, use the same row builder, so they look alike. What a row
 * contains is up to renderRowContent, which defaults to a label on one side and a value on the
 * other.
 */
import { entriesOf } from '@velmora/platform/http';
import { Fragment, type ReactNode } from 'react';
import {
  FlatList,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Colors, layout, Metrics } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';

export interface DataPoint {
  readonly label?: string;
  readonly labelStyle?: StyleProp<TextStyle>;
  readonly value?: string | number;
  readonly valueStyle?: StyleProp<TextStyle>;
  readonly valueIcon?: string;
}

/**
 * The icon has no colour setting of its own: it takes the colour from valueStyle, which may be
 * nested and is therefore flattened first.
 */
const renderDataPoint = ({ label, labelStyle, value, valueStyle, valueIcon }: DataPoint) => (
  <>
    <Text color={Colors.gray2e2} style={[layout.shrink, labelStyle]}>
      {label}
    </Text>
    <View style={layout.row}>
      {valueIcon ? (
        <Icon icon={valueIcon} size={16} color={StyleSheet.flatten(valueStyle)?.color?.toString()} />
      ) : null}
      <Text bold align="right" color={Colors.black} style={valueStyle}>
        {value}
      </Text>
    </View>
  </>
);

/** What it does not know goes to the list. */
export interface AlternatingColorListProps<Item> extends Omit<ViewProps, 'children'> {
  readonly data: readonly Item[];
  /** Needed unless the rows are data points. */
  readonly renderRowContent?: (item: Item) => ReactNode;
  /**
   * Turning this off also removes the rows' horizontal padding.
   */
  readonly alternate?: boolean;
  readonly getBaseStyle?: (item: Item) => StyleProp<ViewStyle>;
  /**
   * Asked only for striped rows, and laid over the result of getBaseStyle.
   */
  readonly getAltStyle?: (item: Item) => StyleProp<ViewStyle>;
  /** For a list that fills a screen. */
  readonly scrollEnabled?: boolean;
  /**
   * Keys must be unique within the list.
   */
  readonly keyExtractor?: (item: Item, index: number) => string;
}

/**
 * Enough while rows keep their places; a list whose items move or hold state needs a key of its
 * own.
 */
const keyByPlace = (_item: unknown, index: number) => String(index);

/** Rows of a label and a value, every second one on a stripe. */
export function AlternatingColorList<Item extends object = DataPoint>({
  data,
  renderRowContent = renderDataPoint,
  alternate = true,
  getBaseStyle,
  getAltStyle,
  scrollEnabled,
  keyExtractor = keyByPlace,
  ...others
}: AlternatingColorListProps<Item>) {
  // The index counts from 0, so the first row is plain and the stripes fall on indexes 1, 3 and 5.
  // The stripe comes last in the style array and so covers a background set by getBaseStyle.
  const renderRow = (item: Item, index: number) => (
    <View
      style={[
        layout.spread,
        styles.row,
        !alternate && styles.plain,
        getBaseStyle?.(item),
        alternate && index % 2 === 1 && [styles.stripe, getAltStyle?.(item)],
      ]}
    >
      {renderRowContent(item)}
    </View>
  );

  // The plain View renders all its rows at once and leaves scrolling to whatever surrounds it. The
  // FlatList takes keyboard focus through tabIndex, so that it can be scrolled without a pointer.
  return scrollEnabled ? (
    <FlatList
      tabIndex={0}
      data={data}
      keyExtractor={keyExtractor}
      renderItem={({ item, index }) => renderRow(item, index)}
      showsVerticalScrollIndicator={false}
      {...others}
    />
  ) : (
    <View {...others}>
      {entriesOf(data).map((item, index) => (
        <Fragment key={keyExtractor(item, index)}>{renderRow(item, index)}</Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { padding: Metrics.margins.base, backgroundColor: Colors.white },
  plain: { paddingHorizontal: 0 },
  stripe: { backgroundColor: Colors.grayF8 },
});
