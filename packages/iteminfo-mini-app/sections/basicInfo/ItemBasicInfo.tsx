/*
 * Draws the main facts of an item from the store: its alerts, picture, barcode, name, price and
 * details, or an error card in place of them all. The item and its image come from separate
 * selectors with their own loading flags, so picture and texts need not appear together. The props
 * matter only to the error card, which gets the searched code and the callback for another search.
 */
import { useSelector } from '@velmora/global-store';
import { Fade } from '@velmora/xnr-shared-components';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors, HorizontalDivider, ItemBarcode, ItemBasicInfoErrorCard, KvAlert, regular } from '../../kit';
import {
  globalAlertsSelector,
  itemInfoImageSelector,
  itemInfoSelector,
  statusFlagAlertsSelector,
} from '../../state/selectors';
import { withKeys } from '../../utils/withKeys';
import { ItemAlertFlags } from '../alerts/ItemAlertFlags';
import { ItemImage } from './ItemImage';
import { ItemColorSize, ItemDetailsSection, ItemNamePrice } from './itemFacts';

/**
 * Sets both the column and the square picture in it, so the two stay equally wide.
 */
const PICTURE_COLUMN = 120;

interface ItemBasicInfoProps {
  /** What was searched for. */
  readonly upc: string;
  readonly newSearch: (identifier: string) => void;
}

export function ItemBasicInfo({ upc, newSearch }: ItemBasicInfoProps) {
  const { height } = useWindowDimensions();
  // The status fields are split off here, so the item below holds only the remaining facts.
  const { isLoading, error, ...item } = useSelector(itemInfoSelector);
  const image = useSelector(itemInfoImageSelector);
  const alerts = useSelector(globalAlertsSelector);
  const flags = useSelector(statusFlagAlertsSelector);

  // Stands after all the hooks, since React needs the same hooks in each render. It is tested
  // before isLoading, so an error wins over the loading state. The minimum height follows the
  // window: 800 high gives 680.
  if (error) {
    return (
      <View style={{ minHeight: 0.85 * height }}>
        <ItemBasicInfoErrorCard error={error} itemIdentifier={upc} newSearch={newSearch} />
      </View>
    );
  }
  // Alerts and flags wait for the end of loading, while the facts show their own loading state in
  // place. The flags are counted first because ItemAlertFlags keeps its margin even when empty.
  // The price reuses the name's component, with its own test id and a regular weight over the bold
  // default.
  return (
    <View aria-busy={isLoading}>
      {!isLoading && withKeys(alerts).map(([key, text]) => <KvAlert key={key} alertText={text} />)}
      {!isLoading && flags.length > 0 && <ItemAlertFlags alertFlagsArray={flags} />}
      <Fade visible style={styles.top}>
        <View style={styles.pictures}>
          <ItemImage
            size={PICTURE_COLUMN}
            primaryProductImageURLlight={item.primaryProductImageURL}
            primaryProductImageURLImage={image.primaryProductImageURL}
            isItemInfoImageLoading={image.isLoading}
          />
          <ItemBarcode isLoading={isLoading} barcodeValue={String(item.gtin)} />
        </View>
        <View style={styles.facts}>
          <ItemNamePrice isLoading={isLoading} itemDescription={item.itemDescription} />
          <ItemNamePrice
            testID="item-price"
            isLoading={isLoading}
            itemDescription={item.price}
            overridingStyle={styles.price}
          />
          <ItemDetailsSection
            isLoading={isLoading}
            itemNumber={String(item.itemNumber)}
            dept={item.dept}
            upc={String(item.gtin)}
          />
        </View>
      </Fade>
      <Fade>
        <HorizontalDivider />
        <ItemColorSize isLoading={isLoading} color={item.color} size={item.size} casePack={item.casePack} />
      </Fade>
    </View>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 16 },
  pictures: { width: PICTURE_COLUMN, gap: 12 },
  facts: { flex: 1, gap: 6, marginLeft: '4%' },
  price: regular(18, 24, Colors.basicInfoTitle),
});
