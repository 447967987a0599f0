/*
 * Shows the item's picture and title above a scrolling list of its locations. The height of the
 * whole box is capped by the window and the keyboard, and is worked out again when either changes.
 * The title row lies outside the scrolling part, so it stays put while the locations move.
 */
import { Body, ColorScale, ItemImagePlaceholder } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { testId } from '../constants';
import type { LocationGroup } from '../services/records';
import { useTexts } from '../texts';
import { useKeyboardHeight } from './useKeyboardHeight';

interface CountsItemDetailsProps {
  readonly itemTitle?: string;
  readonly imageUrl?: string;
  readonly salesFloorLocations?: readonly LocationGroup[] | null;
  readonly featureLocations?: readonly LocationGroup[] | null;
}

/**
 * Shared by the picture and its placeholder, so swapping one for the other does not shift the
 * title.
 */
const PICTURE = { width: 44, height: 45 };

/** The share of the screen that the summary may take, so that the entry below it stays in view. */
function shareOfScreen(screenHeight: number, keyboardHeight: number) {
  // This share still includes the keyboard, whose height the caller subtracts. A keyboard of 249
  // gives 0.55 and one of 250 gives 0.65.
  if (keyboardHeight > 0) return keyboardHeight < 250 ? 0.55 : 0.65;
  // Each limit belongs to the next step: a height of 600 gives 0.5, 800 gives 0.55 and 900 gives
  // 0.6.
  if (screenHeight < 600) return 0.3;
  if (screenHeight < 800) return 0.5;
  return screenHeight < 900 ? 0.55 : 0.6;
}

function Locations({
  heading,
  groups,
}: {
  readonly heading: string;
  readonly groups?: readonly LocationGroup[] | null;
}) {
  const t = useTexts();
  // Null, undefined and an empty list all show the text for none. The section and location names
  // serve as React keys, so they need to be unique among their siblings.
  return (
    <View style={styles.locations}>
      <Body style={styles.heading}>{heading}</Body>
      <View style={styles.groups}>
        {groups?.length ? (
          groups.map(({ zoneAisleSection, modularLocations }) => (
            <View key={zoneAisleSection}>
              <Body {...testId(`zoneAisle-${zoneAisleSection}`)} weight="bold">
                {zoneAisleSection}
              </Body>
              {modularLocations?.map(location => (
                <Body {...testId(`modLocation-${location}`)} key={location}>
                  {location}
                </Body>
              ))}
            </View>
          ))
        ) : (
          <Body {...testId('noLocations')}>{t('counts.none')}</Body>
        )}
      </View>
    </View>
  );
}

export function CountsItemDetails({
  itemTitle,
  imageUrl,
  salesFloorLocations,
  featureLocations,
}: CountsItemDetailsProps) {
  const t = useTexts();
  const { height } = useWindowDimensions();
  const keyboardHeight = useKeyboardHeight();
  // Remembers which address failed instead of a plain flag, so a different address is tried
  // afresh.
  const [brokenUrl, setBrokenUrl] = useState<string>();
  // A window of 800 allows 440 without a keyboard, and 0.65 × 800 − 300 = 220 with one of 300. A
  // window of 600 with a keyboard of 400 would give −10, which becomes 0.
  const maxHeight = Math.max(0, height * shareOfScreen(height, keyboardHeight) - keyboardHeight);

  // An empty feature list is left out with its heading, while the sales floor heading always
  // appears.
  return (
    <View {...testId('itemInfo')} style={[styles.box, { maxHeight }]}>
      <View style={styles.item}>
        {imageUrl && imageUrl !== brokenUrl ? (
          <Image
            aria-hidden
            source={{ uri: imageUrl }}
            resizeMode="cover"
            style={PICTURE}
            onError={() => setBrokenUrl(imageUrl)}
          />
        ) : (
          <ItemImagePlaceholder {...PICTURE} />
        )}
        <Body {...testId('itemTitle')} weight="bold" style={styles.title}>
          {itemTitle}
        </Body>
      </View>
      <ScrollView persistentScrollbar nestedScrollEnabled>
        <Locations heading={t('counts.salesFloor')} groups={salesFloorLocations} />
        {featureLocations?.length ? (
          <Locations heading={t('counts.feature')} groups={featureLocations} />
        ) : null}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderBottomWidth: 1, borderBottomColor: ColorScale.gray[20] },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 16 },
  title: { flex: 1 },
  locations: { flexDirection: 'row', gap: 12, marginBottom: 12 },
  heading: { width: 104 },
  groups: { flex: 1, gap: 8 },
});
