/*
 * Shows the news of the current content as a full page, followed by a card on what comes next if
 * there is anything to tell. Unlike the modal, it selects its content from the store, so it can be
 * opened without parameters. Both cards build on the same section list and differ in how they
 * render an item.
 */
import { useSelector } from '@velmora/global-store';
import type { LocalizedValue } from '@velmora/texts';
import { ColorScale, GlimmetIcon, Title } from '@velmora/xnr-shared-components';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Colors, getScaledImageHeight, Icon, Images } from '../../images';
import { useTexts } from '../../texts';
import { BulletLine } from '../components/BulletLine';
import { NewsList } from '../components/NewsList';
import { RestrictionNote } from '../components/RestrictionNote';
import { Sections } from '../components/Sections';
import { getWhatsNew, toSections } from '../whatsNewContent';

const BRAND_YELLOW = '#ffc220';
/**
 * Sets the size of the picture, the margin that keeps text off it and the least height of its
 * card, so the three change together.
 */
const WHATS_NEXT_IMAGE_SIZE = 150;

/**
 * The right margin equals the picture's size, so long lines wrap before they reach it.
 */
const renderWhatsNextItem = (text: LocalizedValue) => (
  <View style={styles.clearOfImage}>
    <BulletLine text={text} spaces={2} />
  </View>
);

/**
 * Rendered first and positioned absolutely, so it lies behind the intro and the cards, takes no
 * room in the column and scrolls away with them.
 */
const BackgroundImage = () => (
  <Image
    source={Images.BlueHalfBackground}
    style={[styles.background, { height: getScaledImageHeight(Images.BlueHalfBackground) }]}
  />
);

export function WhatsNewScreen() {
  const t = useTexts();
  const content = useSelector(getWhatsNew);
  // Both an absent and an empty `whatsNext` leave out the second card; an empty list given to the
  // sections would show their "Not found" text.
  const { whatsNext, version, restrictions } = content;

  return (
    <View style={styles.page}>
      <ScrollView tabIndex={0} contentContainerStyle={styles.column}>
        <BackgroundImage />
        <View style={styles.intro}>
          <GlimmetIcon size={32} color={BRAND_YELLOW} />
          <Title role="heading" style={styles.title}>
            {t('whatsNew.screenTitle')}
          </Title>
        </View>
        <View style={styles.card}>
          <NewsList content={content} heading={t('whatsNew.whatsNewTitle')} />
          {restrictions && <RestrictionNote restrictions={restrictions} style={styles.note} />}
        </View>
        {whatsNext?.length ? (
          <View style={[styles.card, styles.whatsNext]}>
            <Icon name="WhatsNext" size={WHATS_NEXT_IMAGE_SIZE} style={styles.whatsNextImage} />
            <Sections
              sections={toSections<LocalizedValue>(whatsNext, version, t('whatsNew.whatsNextTitle'))}
              renderItem={renderWhatsNextItem}
              gap={8}
            />
          </View>
        ) : null}
      </ScrollView>
    </View>
  );
}

/**
 * The least height of the second card is 150 + 56 = 206. With the picture 8 above the bottom edge,
 * 48 stay free over it for the heading, even if there is just one line. The note's negative margin
 * leaves 4 of the card's bottom padding of 16, as the note has a minimum height of its own.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorScale.gray[5] },
  background: { position: 'absolute', top: 0, width: '100%' },
  column: { gap: 16, paddingBottom: 40 },
  intro: { alignItems: 'center', gap: 12, padding: 24, paddingBottom: 8 },
  title: { color: Colors.white, textAlign: 'center' },
  card: { marginHorizontal: 16, padding: 16, borderRadius: 8, backgroundColor: Colors.white },
  note: { marginTop: 16, marginBottom: -12, borderTopWidth: 1, borderTopColor: ColorScale.gray[20] },
  whatsNext: { minHeight: WHATS_NEXT_IMAGE_SIZE + 56, overflow: 'hidden' },
  whatsNextImage: { position: 'absolute', right: 8, bottom: 8 },
  clearOfImage: { marginRight: WHATS_NEXT_IMAGE_SIZE },
});
