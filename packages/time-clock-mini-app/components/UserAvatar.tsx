/*
 * Shows the signed-in user's initials in a circle, with a small status dot in its upper right
 * corner. The initials come from the global store, while the clock status and whether to show it
 * come from the parent.
 */
import { UserSelectors, useSelector } from '@velmora/global-store';
import { Subheader2 } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { ClockStatus } from '../shared/punchCodes';
import { getTestProps } from '../shared/testProps';
import { colors, metrics } from '../theme';

const StatusIcon = ({ clockStatus }: { readonly clockStatus?: string }) => (
  <View style={styles.disc} {...getTestProps('clockStatus')}>
    <View style={[styles.dot, clockStatus === ClockStatus.Off ? styles.off : styles.on]} />
  </View>
);

interface UserAvatarProps {
  readonly clockStatus?: string;
  readonly clockEnabled: boolean;
}

/**
 * The dot needs both conditions: clocking is enabled and the status is not Indeterminate. The
 * whole avatar is hidden from screen readers, so the status must also be told elsewhere if they
 * are to announce it.
 */
export function UserAvatar({ clockStatus, clockEnabled }: UserAvatarProps) {
  const initials = useSelector(UserSelectors.getUserInitials);
  return (
    <View aria-hidden style={styles.avatar}>
      <Subheader2 style={styles.initials} {...getTestProps('initials')}>
        {initials}
      </Subheader2>
      {clockEnabled && clockStatus !== ClockStatus.Indeterminate && <StatusIcon clockStatus={clockStatus} />}
    </View>
  );
}

/**
 * The const assertion keeps 'center' a literal type, which the style types demand once this is
 * spread into them.
 */
const circle = (size: number) =>
  ({
    width: size,
    height: size,
    borderRadius: metrics.radius.circle,
    alignItems: 'center',
    justifyContent: 'center',
  }) as const;

/**
 * The dot of 8 is centred on a white disc of 12, which leaves a rim of (12 - 8) / 2 = 2 around it.
 */
const styles = StyleSheet.create({
  avatar: { ...circle(44), backgroundColor: colors.assistantPrimaryDark },
  initials: { color: colors.white },
  disc: { ...circle(12), position: 'absolute', top: 0, right: 0, backgroundColor: colors.white },
  dot: { ...circle(8), borderWidth: metrics.borderWidthRegular },
  on: { backgroundColor: colors.clockedInCircle, borderColor: colors.greatText },
  off: { backgroundColor: colors.white, borderColor: colors.avatarBorderAlt },
});
