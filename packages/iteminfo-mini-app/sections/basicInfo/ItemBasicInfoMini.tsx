/*
 * Draws a compact card with a small picture and the item's name, from the same two selectors as
 * the full view, so it needs no props. Picture and name each follow their own loading flag, and
 * either can be ready first.
 */
import { useSelector } from '@velmora/global-store';
import { shadowMedium } from '@velmora/xnr-shared-components/theme';
import { StyleSheet } from 'react-native';
import { Card } from '../../kit';
import { itemInfoImageSelector, itemInfoSelector } from '../../state/selectors';
import { ItemImage } from './ItemImage';
import { ItemNamePrice } from './itemFacts';

export function ItemBasicInfoMini() {
  const item = useSelector(itemInfoSelector);
  const image = useSelector(itemInfoImageSelector);
  return (
    <Card testID="item-basic-info-mini" style={styles.card}>
      <ItemImage
        size={44}
        primaryProductImageURLlight={item.primaryProductImageURL}
        primaryProductImageURLImage={image.primaryProductImageURL}
        isItemInfoImageLoading={image.isLoading}
      />
      <ItemNamePrice
        testID="item-name-mini"
        isLoading={item.isLoading}
        itemDescription={item.itemDescription}
        numberOfLines={2}
        overridingStyle={styles.name}
      />
    </Card>
  );
}

/**
 * The name takes the width that the picture leaves, so a long one wraps within its two lines
 * instead of pushing past the edge. zIndex keeps the card above siblings that it overlaps.
 */
const styles = StyleSheet.create({
  card: {
    ...shadowMedium,
    zIndex: 1,
    maxHeight: 200,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    marginBottom: 0,
  },
  name: { flex: 1 },
});
