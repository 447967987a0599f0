/*
 * Draws a small dashed picture of an item's shelf label from the item's own fields, among them
 * name, position, prices, location and capacity. The location is cut up by splitLocation and the
 * large price is left to PriceText. Several missing fields fall back to fixed text, so that an
 * incomplete item still gives a whole label. The bars are one fixed image, the same for each item.
 */
import { normalizeWidth } from '@velmora/ui-components/sizes';
import { ColorScale } from '@velmora/xnr-shared-components';
import { Image, StyleSheet, View } from 'react-native';
import { splitLocation } from '../components/ModLocationText';
import { ScaledText } from '../components/ScaledText';
import { Black, White } from '../constants';
import { ExceptionImages } from '../images';
import type { ExceptionItem } from '../state/types';
import { useTexts } from '../texts';
import { formatTitle, lastFourOf } from '../texts/format';
import { PriceText } from './PriceText';

/**
 * Spread ahead of an element's own props, so a size given there wins, as 13 does for the unit
 * price. Font scaling is off because the text sits in a column of set width, which scaled text
 * could outgrow.
 */
const small = { size: 10, color: Black, allowFontScaling: false };

/** A copy of the label on the shelf, to know it by. */
export function ShelfLabelView({ item }: { readonly item: ExceptionItem }) {
  const t = useTexts();
  // The defaults step in only for absent parts: "12-34" has no third part, so its position is "0".
  // A missing location already comes back from splitLocation as three zero parts.
  const [category = '', section = '', position = '0'] = splitLocation(item.modLocation);
  // The position loses its leading zeros, so "0005" shows as 5, and one that is no number shows as
  // 0. Category and section are filled up instead: "12-34-0005" gives "0012-0034", while a part
  // longer than four characters is kept whole.
  return (
    <View style={styles.frame}>
      <View style={styles.row}>
        <ScaledText size={13} bold numberOfLines={1} style={styles.name}>
          {formatTitle(item.name) || 'N/A'}
        </ScaledText>
        <ScaledText size={16} bold color={White} style={styles.chip}>
          {Number(position) || 0}
        </ScaledText>
      </View>
      <View style={styles.row}>
        <View style={styles.retail}>
          <ScaledText {...small} bold centered>
            {t('retailPrice')}
          </ScaledText>
          <PriceText price={item.retailPrice} />
        </View>
        <View style={styles.facts}>
          <View style={styles.unit}>
            <ScaledText {...small}>UNIT PRICE</ScaledText>
            <ScaledText {...small} size={13} bold>{`$${item.unitPrice || '0.00'}`}</ScaledText>
            <ScaledText {...small}>PER EACH</ScaledText>
          </View>
          <View style={styles.codes}>
            <ScaledText {...small} style={styles.place}>
              {`${category.padStart(4, '0')}-${section.padStart(4, '0')}\nCap ${item.capacity ?? ''}`}
            </ScaledText>
            <ScaledText {...small} size={12} bold color={White} style={styles.chip}>
              {lastFourOf(item.upc)}
            </ScaledText>
          </View>
          <Image
            source={ExceptionImages.BarcodeImage}
            resizeMode="stretch"
            style={styles.barcode}
            aria-hidden
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The facts have a set width and the retail side has flex 1, so the price gets whatever width is
 * left.
 */
const styles = StyleSheet.create({
  frame: {
    gap: 4,
    padding: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 10,
    borderColor: ColorScale.gray[40],
    backgroundColor: White,
  },
  row: { flexDirection: 'row', gap: 4 },
  name: { flex: 1, alignSelf: 'center' },
  chip: { paddingHorizontal: 6, backgroundColor: Black },
  retail: { flex: 1, justifyContent: 'center', gap: 4, backgroundColor: ColorScale.yellow[100] },
  facts: { width: normalizeWidth(98), gap: 4 },
  unit: { alignItems: 'center', paddingVertical: 2, backgroundColor: ColorScale.orange[100] },
  codes: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  place: { textAlign: 'right' },
  barcode: { width: '100%', height: 20 },
});
