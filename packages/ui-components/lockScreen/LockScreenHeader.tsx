/*
 * Draws the bar above the PIN pad, with an optional back arrow, the heading and, when unlocking, a
 * sign-out link. It holds no state and passes each press to the handler it was given.
 */
import { Text, View } from 'react-native';
import { FontIcon } from '../components/FontIcon';
import { PressArea } from '../components/PressArea';
import { TextLink } from '../components/TextLink';
import { White } from '../constants';
import { useTexts } from '../texts';
import { CHANGE, ENTRY } from './constants';
import { styles } from './styles';
import type { LockScreenProps } from './types';

interface LockScreenHeaderProps
  extends Pick<LockScreenProps, 'headerTitle' | 'flow' | 'onSignOut' | 'signOutText' | 'showBackArrow'> {
  /**
   * Comes from the pad rather than straight from the caller's onBackArrowClick: during
   * confirmation it returns to the first PIN, and only in the first step does it leave the pad.
   */
  readonly handleBackArrow: () => void;
}

export function LockScreenHeader({
  handleBackArrow,
  headerTitle,
  flow,
  onSignOut,
  signOutText,
  showBackArrow,
}: LockScreenHeaderProps) {
  const t = useTexts();
  return (
    <View style={styles.header}>
      {showBackArrow && (
        <PressArea
          testID="lockScreenBackArrow"
          accessibilityLabel={t('labels.back')}
          hitSlop={12}
          onPress={handleBackArrow}
        >
          <FontIcon name="chevron-back" size={24} color={White} testID="backArrow" />
        </PressArea>
      )}
      <Text
        role="heading"
        style={styles.headerTitle}
        testID={flow === CHANGE ? 'change_pin_header' : 'me@header'}
      >
        {headerTitle}
      </Text>
      {flow === ENTRY && (
        <TextLink style={styles.signOut} textStyle={styles.link} onPress={onSignOut} testID="signOutLink">
          {signOutText}
        </TextLink>
      )}
    </View>
  );
}
