/*
 * Draws a person's initials in a circle, with a small dot at the upper right that tells whether
 * they are clocked in. The caller supplies both facts, so nothing is read from the store here.
 */
import { Body, ColorScale } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';

/**
 * Exported because the profile card lifts its content by half of this, 30, to let the circle stand
 * out over its edge.
 */
export const AVATAR_SIZE = 60;

interface AvatarProps {
  readonly initials: string;
  readonly isClockedIn: boolean;
}

/**
 * The dot differs only in colour, so its label says the same in words for screen readers. The
 * initials don't grow with the system's font size, since the circle has a fixed one.
 */
export function Avatar({ initials, isClockedIn }: AvatarProps) {
  const t = useTexts();
  return (
    <View style={styles.avatar}>
      <Body weight="bold" allowFontScaling={false} style={styles.initials}>
        {initials}
      </Body>
      <View
        role="img"
        accessible
        aria-label={t(isClockedIn ? 'profile.clockedIn' : 'profile.clockedOut')}
        style={[styles.dot, isClockedIn ? styles.clockedIn : styles.clockedOut]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  avatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorScale.blue[130],
  },
  initials: { fontSize: 22, lineHeight: 28, color: ColorScale.white },
  dot: { position: 'absolute', top: 3, right: 3, width: 12, height: 12, borderWidth: 1, borderRadius: 6 },
  clockedIn: { borderColor: ColorScale.green[100], backgroundColor: '#6dd400' },
  clockedOut: { borderColor: ColorScale.gray[120], backgroundColor: ColorScale.white },
});
