/*
 * Draws picture cards and makes three of them the links to benefits, history and culture. TileView
 * only lays out what it is given, with an optional title and button. AboutTiles wraps it in a
 * touchable whose press opens the route, and passes along an event name made from the reader and
 * the tile.
 */
import { PrimaryButton, SolidCard, Title3, Touchable } from '@velmora/xnr-shared-components';
import { Image, StyleSheet } from 'react-native';
import { Block, Paragraph } from '../components/layout';
import type { ImageKey } from '../content/types';
import { Images } from '../images';
import { open } from '../routes';
import { useTexts } from '../texts';

interface TileViewProps {
  readonly imageUri: ImageKey;
  readonly title?: string;
  readonly description: string;
  /**
   * Without it there is no button, and applyNowClick is not called.
   */
  readonly buttonTitle?: string;
  readonly applyNowClick?: () => void;
}

export const TileView = ({ imageUri, title, description, buttonTitle, applyNowClick }: TileViewProps) => (
  <SolidCard contentInset="none">
    <Image testID="opportunityImage" source={Images[imageUri]} style={styles.picture} />
    <Block style={styles.texts}>
      {title && <Title3 testID="home_tile_title">{title}</Title3>}
      <Paragraph testID="home_tile_description">{description}</Paragraph>
      {buttonTitle && (
        <PrimaryButton testID="applyNowButton" small style={styles.button} onPress={applyNowClick}>
          {buttonTitle}
        </PrimaryButton>
      )}
    </Block>
  </SolidCard>
);

/** The ways to the benefits, the history and the culture. */
export function AboutTiles({ reader }: { readonly reader: 'guest' | 'candidate' }) {
  const t = useTexts();
  // Only the benefits differ by reader here. The other two routes exist in both flows.
  const benefits = reader === 'guest' ? 'onvessaBenefits' : 'onvessaCandidateBenefits';
  // Each row holds the name, route, picture, title key and description key. The name ends up in
  // the event and the test id: for a guest, 'history' gives 'guest_history_clicked' and
  // 'tile-history'.
  const tiles = [
    ['benefits', benefits, 'benefitsBanner', 'home.benefitsTitle', 'home.benefitsDesc'],
    ['history', 'onvessaOurHistory', 'historyBanner', 'home.ourHistoryTitle', 'home.historyDesc'],
    ['cultures', 'onvessaCultures', 'cultureBanner', 'home.cultureValuesTitle', 'home.cultureValues'],
  ] as const;

  // The tiles come back as a bare list, so the space between them is the gap of the block that
  // holds them.
  return tiles.map(([name, route, imageUri, title, description]) => (
    <Touchable
      key={name}
      testID={`tile-${name}`}
      pressedStyle={styles.pressed}
      onPress={() => open(route, `${reader}_${name}_clicked`)}
    >
      <TileView imageUri={imageUri} title={t(title)} description={t(description)} />
    </Touchable>
  ));
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 132, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  texts: { gap: 4 },
  button: { alignSelf: 'flex-end', marginTop: 12 },
  pressed: { opacity: 0.8 },
});
