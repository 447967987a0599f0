/*
 * Lists the feature restrictions passed as route parameters, each with a heading, a text and
 * bullet lines in the current language. Nothing is read from the store, so whoever opens this
 * route has to supply them.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { entriesOf } from '@velmora/platform/http';
import { Body, ColorScale, Subheader2 } from '@velmora/xnr-shared-components';
import { FlatList, StyleSheet, View } from 'react-native';
import { Colors } from '../../images';
import { BulletLine } from '../components/BulletLine';
import { useLocalized } from '../components/useLocalized';
import type { FeatureRestriction, WhatsNewRoutes } from '../whatsNewContent';

/**
 * Uses a hook, so the list must render it as an element and not call it as a function.
 */
function FeatureRestrictionItem({ title, text, list }: FeatureRestriction) {
  const localized = useLocalized();
  return (
    <View style={styles.item}>
      <Subheader2 role="heading">{localized(title)}</Subheader2>
      <Body>{localized(text)}</Body>
      {entriesOf(list).map(line => (
        <BulletLine key={localized(line)} text={line} spaces={4} />
      ))}
    </View>
  );
}

/**
 * Defined outside the screen to stay the same component between renders. The list places it
 * between items, not before the first or after the last.
 */
const ItemSeparatorComponent = () => <View style={styles.separator} />;

export function FeatureRestrictionsScreen() {
  // Without parameters the page simply shows an empty list.
  const { params } = useRoute<RouteProp<WhatsNewRoutes, 'FeatureRestrictions'>>();
  return (
    <FlatList
      data={entriesOf(params?.restrictions)}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <FeatureRestrictionItem {...item} />}
      ItemSeparatorComponent={ItemSeparatorComponent}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  item: { gap: 8, padding: 16 },
  separator: { height: 1, marginHorizontal: 16, backgroundColor: ColorScale.gray[20] },
});
