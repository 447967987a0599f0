/*
 * Lays out one column of the inventory card: a title, a quantity, and optionally an edit link, a
 * location and a line about further locations. Everything below the title goes through a lazy
 * wrapper with the same loader, so the column keeps its lines while loading. The title also forms
 * the test and accessibility labels, so titles side by side should differ.
 */
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { StyleSheet, Text, View } from 'react-native';
import { moreLocationsText, TEXTS } from '../../constants/texts';
import { ColoredCount, Colors, LazyText, LazyView, regular } from '../../kit';

interface ItemLocationInfoColumnProps {
  readonly title: string;
  readonly quantity?: number;
  /** Green above zero and red below, in place of black. */
  readonly coloredQty?: boolean;
  readonly isLoading?: boolean;
  readonly showEditOnHand?: boolean;
  /**
   * Optional even when the link is shown; without it a press does nothing.
   */
  readonly editOnHandLinkButtonHandler?: () => void;
  readonly showLocation?: boolean;
  readonly location?: string;
  /**
   * Includes the location already shown: 3 passes 2 to moreLocationsText, while 1 or 0 adds no
   * line.
   */
  readonly totalLocations?: number;
}

/**
 * Loading is the default, so a caller that leaves it out sees loaders, not a quantity of 0. The
 * defaults replace only undefined, so an empty location is not turned into the "none" text.
 */
export function ItemLocationInfoColumn({
  title,
  quantity = 0,
  coloredQty,
  isLoading = true,
  showEditOnHand,
  editOnHandLinkButtonHandler,
  showLocation,
  location = TEXTS.NONE,
  totalLocations = 0,
}: ItemLocationInfoColumnProps) {
  const lazy = { isLoading, loaderStyles: styles.loader };
  return (
    <View style={styles.column}>
      <Text testID={`${title}-label`} style={styles.title}>
        {title}
      </Text>
      <LazyView {...lazy} accessibilityLabel={`${title}-quantity`}>
        <ColoredCount color={coloredQty ? undefined : Colors.black}>{quantity}</ColoredCount>
      </LazyView>
      {showEditOnHand && (
        <LazyView {...lazy}>
          <LinkButton small onPress={() => editOnHandLinkButtonHandler?.()}>
            {TEXTS.EDIT_ON_HAND}
          </LinkButton>
        </LazyView>
      )}
      {showLocation && (
        <LazyText {...lazy} accessibilityLabel={`${title}-location`} textStyles={styles.location}>
          {location}
        </LazyText>
      )}
      {totalLocations > 1 && (
        <LazyText {...lazy} accessibilityLabel={`${title}-moreLocationsText`} textStyles={styles.more}>
          {moreLocationsText(totalLocations - 1)}
        </LazyText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 2 },
  title: regular(14, 20, Colors.greyText),
  location: { ...regular(14, 20), maxWidth: '100%', marginTop: 2 },
  more: regular(12, 16, Colors.greyText),
  loader: { width: '65%', height: 18, marginVertical: 5, borderRadius: 9 },
});
