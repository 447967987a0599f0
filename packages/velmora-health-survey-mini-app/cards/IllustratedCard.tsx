/*
 * Lays a heading, a button and a close icon over a picture. The picture sits in an absolutely
 * positioned layer that is rendered first, so the rest is painted above it and its size has no say
 * in the card's height.
 */
import { TransparentIconButton } from '@velmora/xnr-shared-components/buttons';
import { CloseIcon } from '@velmora/xnr-shared-components/icons';
import { SolidCard } from '@velmora/xnr-shared-components/SolidCard';
import { Body, Headline } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import clearedToWork from '../images/illustration-cleared-to-work.png';
import screenNow from '../images/illustration-screen-now.png';
import { useTexts } from '../texts';
import { Colors } from './colors';

/**
 * Each key also names a style below that gives the picture its size and place, so a new picture
 * needs an entry in both.
 */
const PICTURES = { screenNow, clearedToWork };

interface IllustratedCardProps {
  readonly picture: keyof typeof PICTURES;
  readonly headline: string;
  /**
   * The card does not hide itself; it stays until the caller stops rendering it.
   */
  readonly onClose: () => void;
  /** Its one button. */
  readonly children: ReactNode;
}

export function IllustratedCard({ picture, headline, onClose, children }: IllustratedCardProps) {
  const t = useTexts();
  return (
    <SolidCard color={Colors.Blue10} contentInset="none">
      <View style={styles.backdrop}>
        <Image source={PICTURES[picture]} style={[styles.picture, styles[picture]]} />
      </View>
      <View style={styles.content}>
        <Body>{t('card.self_assessment')}</Body>
        <Headline accessibilityRole="header" style={styles.headline}>
          {headline}
        </Headline>
        {children}
      </View>
      <TransparentIconButton
        accessibilityLabel={t('card.dismiss')}
        icon={<CloseIcon size={16} />}
        style={styles.close}
        onPress={onClose}
      />
    </SolidCard>
  );
}

/**
 * `backdrop` clips the picture at the rounded corners. The right padding of 132 holds the text
 * back from the picture, though not entirely: `screenNow` is 190 wide and reaches 58 further left,
 * `clearedToWork` takes 32 + 133 = 165 and reaches 33. `headline` grows into the spare height,
 * which keeps the button at the bottom of the 140.
 */
const styles = StyleSheet.create({
  backdrop: { position: 'absolute', inset: 0, borderRadius: 8, overflow: 'hidden' },
  picture: { position: 'absolute', bottom: 0 },
  screenNow: { right: 0, width: 190, height: 140 },
  clearedToWork: { right: 32, width: 133, height: 125 },
  content: { alignItems: 'flex-start', gap: 4, minHeight: 140, padding: 16, paddingRight: 132 },
  headline: { flexGrow: 1, marginBottom: 8 },
  close: { position: 'absolute', top: 0, right: 0 },
});
