/*
 * Presents an item as a row: its picture, its description and small chips for UPC, stock and last
 * sale, with a line about the nil pick on request. Tapping the picture opens a larger one in a
 * centred window, which the close button, the backdrop and the system's back request all dismiss.
 * Whether that window is open is the only state; the rest is derived from the item at each render.
 */
import { FontIcon } from '@velmora/ui-components';
import { CenterModal, ColorScale, Touchable } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CornerCloseButton } from '../components/ExceptionBottomDialog';
import { NilPickLine } from '../components/ModLocationText';
import { ItemPicture } from '../components/pictures';
import { ScaledText } from '../components/ScaledText';
import { logEvent } from '../services/reporting';
import type { ExceptionItem } from '../state/types';
import { useTexts } from '../texts';
import { formatTitle, lastFourOf, monthAndDay } from '../texts/format';

/**
 * Stands in a chip for a value the item lacks, so the three chips are shown for every item.
 */
const UNKNOWN = 'N/A';

/**
 * Takes a single string, which is why callers build label and value in one template.
 */
const Chip = ({ testID, children }: { readonly testID: string; readonly children: string }) => (
  <ScaledText size={12} style={styles.chip} testID={testID}>
    {children}
  </ScaledText>
);

export function ExceptionItemCard({
  item,
  nilPickedText,
}: {
  readonly item: ExceptionItem;
  /**
   * Adds the nil pick line under the chips; left out, the line is absent.
   */
  readonly nilPickedText?: boolean;
}) {
  const t = useTexts();
  const [isZoomed, setZoomed] = useState(false);
  // Zero on hand is a real count and must not pass for a missing one: 0 reads "On Hand 0",
  // undefined reads "On Hand N/A". A last sale date of "-" is treated like an empty one.
  const { upc, imageUrl, numberOnHand, lastSaleDate } = item;
  // The item description is preferred, and an empty one gives way to the name. The row and the
  // enlarged view share the result.
  const description = formatTitle(item.itemDesc || item.name);
  const close = () => setZoomed(false);

  // Logs the opening only; closing goes unrecorded.
  function zoomIn() {
    logEvent('image_zoomed_in');
    setZoomed(true);
  }

  return (
    <View style={styles.row}>
      <Touchable accessibilityLabel={t('labels.zoomIn')} testID="zoom-in" onPress={zoomIn}>
        <ItemPicture uri={imageUrl} size={80} testID={imageUrl ? 'item-image' : 'item-image-default'} />
        <FontIcon name="zoom-in" size={24} style={styles.zoomIcon} />
      </Touchable>
      <View style={styles.facts}>
        <ScaledText numberOfLines={2} testID="iteminfo-desc">
          {description}
        </ScaledText>
        <View style={styles.chips}>
          <Chip testID="iteminfo-upc">{`UPC ${lastFourOf(upc) || UNKNOWN}`}</Chip>
          <Chip testID="iteminfo-onHand">{`On Hand ${numberOnHand || numberOnHand === 0 ? numberOnHand : UNKNOWN}`}</Chip>
          <Chip testID="iteminfo-last-sold">{`Last Sold ${lastSaleDate && lastSaleDate !== '-' ? monthAndDay(lastSaleDate) : UNKNOWN}`}</Chip>
        </View>
        {nilPickedText && <NilPickLine item={item} centered={false} testID="iteminfo-last-source" />}
      </View>

      <CenterModal
        visible={isZoomed}
        backdropColor="rgba(0, 0, 0, 0.7)"
        onBackdropPress={close}
        onRequestClose={close}
        style={styles.zoomCard}
      >
        <ItemPicture uri={imageUrl} size={240} testID={imageUrl ? 'zoom-image' : 'zoom-default-image'} />
        <ScaledText size={16} centered testID="zoom-itemDesc">
          {description}
        </ScaledText>
        <CornerCloseButton testID="zoom-close" onPress={close} />
      </CenterModal>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  zoomIcon: { position: 'absolute', right: 0, bottom: 0 },
  facts: { flex: 1, gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  chip: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: ColorScale.gray[10],
  },
  zoomCard: { alignItems: 'center', gap: 12, paddingTop: 52 },
});
