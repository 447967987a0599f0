/*
 * Draws a round user picture, or the user's initials when there is no picture, with a small dot
 * over its top right corner for the clock state. The state reaches the user twice: as the dot's
 * colours and as an accessibility label from the translated texts.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Blue140, Gray120, Green100, OnlineGreen, TARNEL_BOLD, White } from '../../constants';
import { useTexts } from '../../texts';

interface AvatarProps {
  readonly picture?: string;
  readonly nameInitials: string;
  readonly clockIn: boolean;
}

/**
 * An empty `picture` counts as none, so the initials show. No fallback is wired to a picture that
 * fails to load.
 */
export function Avatar({ picture, nameInitials, clockIn }: AvatarProps) {
  const t = useTexts();
  return (
    <View>
      {picture ? (
        <Image source={{ uri: picture }} style={styles.circle} testID="avatar-image" />
      ) : (
        <View style={styles.circle} testID="avatar-view">
          <Text allowFontScaling={false} style={styles.initials} testID="name-initials">
            {nameInitials}
          </Text>
        </View>
      )}
      <View
        testID="clock-status"
        accessible
        role="img"
        accessibilityLabel={t(clockIn ? 'clockedIn' : 'clockedOut')}
        style={styles.ring}
      >
        <View style={[styles.dot, clockIn ? styles.clockedIn : styles.clockedOut]} />
      </View>
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The white ring is 12 wide and the dot 8, which leaves 2 of white on each side to set the dot off
 * from the picture.
 */
const styles = StyleSheet.create({
  circle: { ...centred, width: 40, height: 40, borderRadius: 20, backgroundColor: Blue140 },
  initials: { fontFamily: TARNEL_BOLD, fontSize: 16, textTransform: 'uppercase', color: White },
  ring: {
    ...centred,
    position: 'absolute',
    top: 0,
    right: 0,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: White,
  },
  dot: { width: 8, height: 8, borderRadius: 4, borderWidth: 1 },
  clockedIn: { backgroundColor: OnlineGreen, borderColor: Green100 },
  clockedOut: { backgroundColor: White, borderColor: Gray120 },
});
