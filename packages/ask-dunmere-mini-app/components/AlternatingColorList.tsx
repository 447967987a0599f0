import type { ReactNode } from 'react';
import { FlatList, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors, layout, Metrics } from '../theme';
import { Icon } from './Icon';
import { Rows } from './Rows';
import { Text } from './Text';

export interface DataPoint {
  readonly label?: string;
  readonly labelStyle?: StyleProp<TextStyle>;
  readonly value?: string | number;
  readonly valueStyle?: StyleProp<TextStyle>;
  readonly valueIcon?: string;
}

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

interface Props<Item> {
  readonly data: readonly Item[];
  /** Needed unless the rows are data points. */
  readonly renderRowContent?: (item: Item) => ReactNode;
  readonly alternate?: boolean;
  readonly getBaseStyle?: (item: Item) => StyleProp<ViewStyle>;
  readonly getAltStyle?: (item: Item) => StyleProp<ViewStyle>;
  /** For a list that fills a screen. */
  readonly scrollEnabled?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Rows of a label and a value, every second one on a stripe. */
export function AlternatingColorList<Item extends object = DataPoint>(props: Props<Item>) {
  const { data, renderRowContent = renderDataPoint, alternate = true, style } = props;

  const renderRow = (item: Item, index: number) => (
    <View
      style={[
        layout.spread,
        styles.row,
        !alternate && styles.plain,
        props.getBaseStyle?.(item),
        alternate && index % 2 === 1 && [styles.stripe, props.getAltStyle?.(item)],
      ]}
    >
      {renderRowContent(item)}
    </View>
  );

  return props.scrollEnabled ? (
    <FlatList
      tabIndex={0}
      data={data}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => renderRow(item, index)}
      showsVerticalScrollIndicator={false}
      style={style}
    />
  ) : (
    <View style={style}>
      <Rows of={data}>{(item, { index }) => renderRow(item, index)}</Rows>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { padding: Metrics.margins.base, backgroundColor: Colors.white },
  plain: { paddingHorizontal: 0 },
  stripe: { backgroundColor: Colors.grayF8 },
});
