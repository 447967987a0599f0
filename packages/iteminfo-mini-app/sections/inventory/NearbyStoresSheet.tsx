/*
 * Opens a bottom sheet that hosts the assistant's nearby availability screen for the item in the
 * store, handing it the item through route params as a navigator would.
 */
import { Screens as Assistant } from '@velmora/ask-dunmere-mini-app';
import { useSelector } from '@velmora/global-store';
import { useWindowDimensions, View } from 'react-native';
import { TEXTS } from '../../constants/texts';
import { BottomSheet } from '../../kit';
import { itemInfoImageSelector, itemInfoSelector } from '../../state/selectors';

export function NearbyStoresSheet({ onDismiss }: { readonly onDismiss: () => void }) {
  // Follows the window, so rotation resizes the content: a height of 800 gives 700, and flexShrink
  // lets it give way if the sheet has less room.
  const { height } = useWindowDimensions();
  const { itemDescription, gtin } = useSelector(itemInfoSelector);
  const { primaryProductImageURL } = useSelector(itemInfoImageSelector);
  const item = { title: itemDescription, upc: String(gtin), image: primaryProductImageURL };
  return (
    <BottomSheet visible title={TEXTS.NEARBY_TITLE} onDismiss={onDismiss}>
      <View style={{ height: height - 100, flexShrink: 1 }}>
        <Assistant.NearbyAvailabilityScreen route={{ params: { item } }} />
      </View>
    </BottomSheet>
  );
}
