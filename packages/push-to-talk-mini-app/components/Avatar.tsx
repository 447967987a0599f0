/*
 * Draws a round avatar with a person's initials and, in its top right corner, a dot that tells
 * whether the associate is clocked in. The dot can also stand alone, and only there does its label
 * reach a screen reader: the avatar hides everything inside it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isClockedIn } from '../shared/people';
import type { PttAssociate } from '../shared/types';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';

interface IndicatorProps {
  readonly associate?: PttAssociate | null;
  /** With a rim that sets it off against an avatar. */
  readonly isDndCard?: boolean;
}

export function ClockedInIndicator({ associate, isDndCard }: IndicatorProps) {
  const t = useTexts();
  const clockedIn = isClockedIn(associate);
  const label = t(clockedIn ? 'common.clockedIn' : 'common.clockedOut');
  const dot = (
    <View accessible role="img" aria-label={label} style={[styles.dot, clockedIn && styles.clockedIn]} />
  );
  return isDndCard ? (
    <View aria-hidden style={styles.rim}>
      {dot}
    </View>
  ) : (
    dot
  );
}

export function Avatar({ fullName, associate }: IndicatorProps & { readonly fullName: string }) {
  // "Ana Maria Lopez" gives "AML". A double space adds an empty word, which has no letter to give.
  // For an empty name the division below yields Infinity, so the regular font size stays.
  const initials = fullName
    .split(/\s/)
    .map(word => word.charAt(0))
    .join('');
  // As many as the name has words: from the fourth on they get smaller, to stay in the circle.
  const fontSize = Math.min(Fonts.regular.fontSize, 48 / initials.length);
  return (
    <View aria-hidden style={styles.avatar}>
      <Text allowFontScaling={false} style={[Fonts.regular, ApplicationStyles.whiteText, { fontSize }]}>
        {initials}
      </Text>
      <ClockedInIndicator associate={associate} isDndCard />
    </View>
  );
}

/**
 * `as const` keeps "center" a literal type, which the style types ask for. The rim of 12 around
 * the dot of 8 leaves 2 on each side.
 */
const circle = (size: number) =>
  ({
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
  }) as const;

const styles = StyleSheet.create({
  avatar: { ...circle(40), backgroundColor: Colors.avatarBackground },
  dot: { ...circle(8), borderWidth: 1, borderColor: Colors.pttClockedOut },
  clockedIn: { backgroundColor: Colors.pttClockedIn, borderColor: Colors.clockedInBorder },
  rim: {
    ...circle(12),
    position: 'absolute',
    top: 0,
    right: 0,
    backgroundColor: Colors.clockedInIndicatorDndBorder,
  },
});
