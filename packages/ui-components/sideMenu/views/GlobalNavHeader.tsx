/*
 * Shows who is signed in at the top of the menu: avatar, name, a link for the clock and a button
 * that closes the drawer. It holds no state: `clockIn` comes from the parent, and presses go
 * straight to the parent's callbacks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { FontIcon } from '../../components/FontIcon';
import { TextLink } from '../../components/TextLink';
import { Gray160, SeperatorGray, TARNEL_BOLD } from '../../constants';
import { useTexts } from '../../texts';
import type { GlobalNavigationProps } from '../types';
import { Avatar } from './Avatar';

interface GlobalNavHeaderProps
  extends Pick<
    GlobalNavigationProps,
    'avatar' | 'nameInitials' | 'displayName' | 'onDrawerClose' | 'onClockOut' | 'onClockIn'
  > {
  readonly clockIn: boolean;
  /**
   * True leaves out the clock link, which belongs to the two-level form.
   */
  readonly showDefaultGlobalNav: boolean;
}

/**
 * An `avatar` function draws the whole avatar itself and gets the clock state for it; a string or
 * nothing goes to `Avatar` as the picture. An empty `displayName` gives way to the clock state's
 * text. The link's label, handler and test id all hang on `clockIn` and must change together.
 */
export function GlobalNavHeader({
  avatar,
  clockIn,
  nameInitials,
  displayName,
  onDrawerClose,
  onClockOut,
  onClockIn,
  showDefaultGlobalNav,
}: GlobalNavHeaderProps) {
  const t = useTexts();
  return (
    <View style={styles.header}>
      <View testID="user-avatar">
        {typeof avatar === 'function' ? (
          avatar(clockIn)
        ) : (
          <Avatar picture={avatar} nameInitials={nameInitials} clockIn={clockIn} />
        )}
      </View>
      <View style={styles.person}>
        <Text style={styles.name} testID="user-display-name">
          {displayName || t(clockIn ? 'clockedIn' : 'clockedOut')}
        </Text>
        {!showDefaultGlobalNav && (
          <TextLink
            textStyle={styles.link}
            onPress={clockIn ? onClockOut : onClockIn}
            testID={clockIn ? 'touchable-meal' : 'touchable-clock'}
          >
            {clockIn ? 'Go To Meal' : 'Clock in'}
          </TextLink>
        )}
      </View>
      <FontIcon
        testID="touchable-nav-close"
        name="close"
        size={24}
        color={Gray160}
        accessibilityLabel={t('labels.closeMenu')}
        onPress={onDrawerClose}
      />
    </View>
  );
}

/**
 * `person` takes the free width, which keeps the close icon at the far edge however short the name
 * is.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: SeperatorGray,
  },
  person: { flex: 1, alignItems: 'flex-start', gap: 2 },
  name: { fontFamily: TARNEL_BOLD, fontSize: 16, color: Gray160 },
  link: { color: Gray160 },
});
