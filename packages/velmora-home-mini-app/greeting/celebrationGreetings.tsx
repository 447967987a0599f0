/*
 * Draws the birthday and anniversary greetings, each as a BaseGreeting in white on a picture.
 * CelebrationDayWrapper supplies the picture and its colour, and the greeting components supply
 * the text. The caller's style goes to the inner block and not to the wrapper, so card margins
 * inset the text while the picture keeps the full width.
 */
import { getScaledImageHeight } from '@velmora/ui-components';
import type { ReactNode } from 'react';
import { Image, ImageBackground, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import anniversaryBackground from '../images/anniversary-background.png';
import badgeLarge from '../images/badge_large.png';
import badgeSmall from '../images/badge_small.png';
import birthdayBackground from '../images/birthday-background.png';
import { useTexts } from '../texts';
import { Colors, Fonts } from '../theme';
import { BaseGreeting, type GreetingProps } from './BaseGreeting';
import type { AnniversaryDuration } from './celebrationRules';

interface WrapperProps {
  /**
   * React Native represents a bundled picture as a numeric asset id.
   */
  readonly backgroundImage: number;
  /** The picture's own, so that a long name still stands on it. */
  readonly backgroundColor: string;
  readonly children: ReactNode;
}

function CelebrationDayWrapper({ backgroundImage, backgroundColor, children }: WrapperProps) {
  // Read through the hook so that a rotation or resize computes the picture's height again.
  const { width } = useWindowDimensions();
  const height = getScaledImageHeight(backgroundImage, width);
  return (
    <View style={[styles.wrapper, { backgroundColor }]}>
      <Image source={backgroundImage} resizeMode="contain" style={[styles.background, { height }]} />
      {children}
    </View>
  );
}

function AnniversaryBadge({ amount }: { readonly amount: number }) {
  // Two digits need the larger badge: 9 is drawn on the small one, 10 on the large one.
  const isLarge = amount > 9;
  return (
    <ImageBackground
      source={isLarge ? badgeLarge : badgeSmall}
      style={styles.badge}
      imageStyle={styles.badgeSize}
    >
      <Text allowFontScaling={false} style={[styles.number, { marginBottom: isLarge ? 8 : 12 }]}>
        {amount}
      </Text>
    </ImageBackground>
  );
}

export function BirthdayGreeting(props: GreetingProps) {
  const t = useTexts();
  return (
    <CelebrationDayWrapper backgroundImage={birthdayBackground} backgroundColor={Colors.birthday}>
      <BaseGreeting {...props} withIcon titleStyle={styles.title} greeting={t('greetingTab.birthday')} />
    </CelebrationDayWrapper>
  );
}

/**
 * Unit and amount select the wording together, the unit as context and the amount for the plural.
 * They are taken out of the props here, so BaseGreeting does not receive them. Only years get a
 * badge; "1 week" or "6 month" is told by the text alone.
 */
export function AnniversaryGreeting({ amount, unit, ...props }: GreetingProps & AnniversaryDuration) {
  const greeting = useTexts()('greetingTab.anniversary', { context: unit, count: amount });
  return (
    <CelebrationDayWrapper backgroundImage={anniversaryBackground} backgroundColor={Colors.anniversary}>
      <BaseGreeting {...props} withIcon titleStyle={styles.title} greeting={greeting} />
      {unit === 'year' && <AnniversaryBadge amount={amount} />}
    </CelebrationDayWrapper>
  );
}

/**
 * The picture is absolute, so the text decides the wrapper's height and whatever part of the
 * picture exceeds it is clipped. The title's width of 55% leaves the right side free for the
 * badge.
 */
const styles = StyleSheet.create({
  wrapper: { marginBottom: 16, overflow: 'hidden' },
  background: { position: 'absolute', width: '100%' },
  title: { width: '55%', minHeight: 56, color: Colors.white },
  badge: {
    position: 'absolute',
    top: 40,
    right: 36,
    width: 75,
    height: 90,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeSize: { width: 75, height: 90 },
  number: { fontFamily: Fonts.type.bold, fontSize: 32, color: Colors.redE9 },
});
