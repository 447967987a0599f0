/*
 * Shows how a worked item ended: a coloured head with a title, the item's picture under a dark
 * shade with a badge on it, and the location. resultOf picks one entry of a table, and texts and
 * colours all come from that entry, so they change together.
 */
import { FontIcon } from '@velmora/ui-components';
import { ColorScale } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ModLocationText } from '../components/ModLocationText';
import { ItemPicture } from '../components/pictures';
import { ScaledText, TitleText } from '../components/ScaledText';
import type { ExceptionItem } from '../state/types';
import { useTexts } from '../texts';

/**
 * The strings are keys for t, not the texts themselves, and `as const` keeps them literal. The
 * entry without a subtitle still names it, so that the three can be destructured alike.
 */
const RESULTS = {
  autoCompleted: {
    title: 'autoCompleteZRATitle',
    subtitle: undefined,
    badge: 'autoComplete',
    colors: ColorScale.green,
  },
  out: {
    title: 'outStockZRATitle',
    subtitle: 'outStockZRASubtitle',
    badge: 'cantFindItem',
    colors: ColorScale.blue,
  },
  inStock: {
    title: 'inStockZRATitle',
    subtitle: 'inStockZRASubtitle',
    badge: 'completed',
    colors: ColorScale.green,
  },
} as const;

function resultOf({ terminationReason, itemStatus }: ExceptionItem) {
  // The reason goes before the status: an item with a string here, even an empty one, shows as
  // auto-completed although its status is "out".
  if (typeof terminationReason === 'string') return RESULTS.autoCompleted;
  // Whatever is not "out" counts as in stock, a missing status too, so an item that is still open
  // must not get here; LabelCard sees to that.
  return itemStatus === 'out' ? RESULTS.out : RESULTS.inStock;
}

/** What the ordering system was told of a worked item. */
export function WorkedResult({ item }: { readonly item: ExceptionItem }) {
  const t = useTexts();
  const { title, subtitle, badge, colors } = resultOf(item);
  // The shade comes after the picture and before the badge, so it darkens the one and leaves the
  // other bright.
  return (
    <>
      <View style={[styles.top, { backgroundColor: colors[10] }]}>
        <FontIcon name="circle-check-filled" size={30} color={colors[100]} />
        <TitleText>{t(title)}</TitleText>
        {subtitle && <ScaledText centered>{t(subtitle)}</ScaledText>}
      </View>
      <View style={styles.picture}>
        <ItemPicture uri={item.imageUrl} size={160} />
        <View style={[StyleSheet.absoluteFill, styles.shade]} />
        <View style={[styles.badge, { backgroundColor: colors[10] }]}>
          <ScaledText size={12} bold color={colors[110]}>
            {t(badge)}
          </ScaledText>
        </View>
      </View>
      <ModLocationText aisleLocation={item.aisleLocation} mod={item.modLocation} size={16} />
    </>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: 4, padding: 16 },
  picture: { alignSelf: 'center', alignItems: 'center' },
  shade: { borderRadius: 8, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  badge: { position: 'absolute', bottom: 8, paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12 },
});
