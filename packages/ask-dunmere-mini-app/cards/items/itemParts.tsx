/*
 * Small pieces shared by the item card and the details screen: picture, UPC, online badge and a
 * count with its label. They settle in one place how missing values look, so callers pass raw
 * fields of the item. The picture cannot be pressed without an address, and the zoomed one drops
 * everything from the question mark on. A UPC is split before its last four characters:
 * '0007999092001' gives '000799909' and a bold '2001'.
 */
import { navigate } from '@velmora/shared-navigation';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../components/Picture';
import { Bold, Text } from '../../components/Text';
import { isZeroOrTruthy, NOT_AVAILABLE, numberOrDefault } from '../../format/numbers';
import { phrase } from '../../format/words';
import type { LookupItem } from '../../model/items';
import { Colors, layout, Metrics } from '../../theme';

/** A press enlarges it. The query of its address only asks for a small copy. */
export const ItemImage = ({ item: { image, title }, size }: { readonly item: LookupItem; size: number }) => (
  <Touchable
    testID="ItemImage"
    accessibilityLabel={phrase`Picture of ${title}` ?? 'Picture'}
    disabled={!image}
    onPress={() => navigate('ImageZoom', { title, imageSource: { uri: image?.split('?')[0] ?? '' } })}
  >
    <Picture uri={image} size={size} />
  </Touchable>
);

/** Goes inside a `Text`. Shelf labels show the last four digits, so those are bold. */
export const Upc = ({ upc }: Pick<LookupItem, 'upc'>) => (
  <>
    {upc?.slice(0, -4)}
    <Bold>{upc?.slice(-4) || NOT_AVAILABLE}</Bold>
  </>
);

/**
 * Aligned to the start so that the border hugs the words instead of stretching across a column.
 */
export const SoldOnlineBadge = () => (
  <View style={styles.badge}>
    <Text size="small" color={Colors.blue006}>
      Sold online
    </Text>
  </View>
);

interface QuantityProps {
  readonly label: string;
  readonly count?: number | null;
  readonly color?: string;
  readonly inDoubt?: boolean;
  readonly alignStart?: boolean;
  /** Between two thin rules. */
  readonly ruled?: boolean;
}

export function Quantity({ label, count, color, inDoubt, alignStart, ruled }: QuantityProps) {
  // Doubt matters only when there is no count to show. In doubt, undefined gives 'Qty unknown',
  // while 0 and 3 are printed as they are; without doubt, undefined gives the not available text.
  const isUnknown = inDoubt && !isZeroOrTruthy(count);
  // By default a quantity fills its share of the row and is centered, which makes equal columns.
  // alignStart drops both, for the layout where a button stands beside it.
  return (
    <View style={[alignStart ? null : [layout.fill, layout.centered], ruled && styles.ruled]}>
      {isUnknown ? (
        <Text size="small" color={Colors.gray747} style={styles.figure}>
          Qty unknown
        </Text>
      ) : (
        <Text bold size="regular" color={color} style={styles.figure}>
          {numberOrDefault(count, NOT_AVAILABLE)}
        </Text>
      )}
      <Text size="small">{label}</Text>
    </View>
  );
}

/**
 * The figure has a fixed line height because 'Qty unknown' is set smaller than a number; without
 * it the labels below would not line up across the columns.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: Metrics.margins.base,
    paddingVertical: Metrics.margins.xxsmall,
    borderWidth: 1,
    borderColor: Colors.blue006,
    borderRadius: Metrics.radius.tag,
  },
  figure: { lineHeight: 22 },
  ruled: { borderLeftWidth: 1, borderRightWidth: 1, borderColor: Colors.grayF1 },
});
