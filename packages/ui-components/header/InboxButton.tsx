/*
 * A header button that leads to the inbox and carries a count badge. It navigates first and then
 * tells the caller, and its position and icon style can be adjusted through the shared header
 * button props.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { StyleSheet } from 'react-native';
import { CountBadge } from '../components/CountBadge';
import { FontIcon } from '../components/FontIcon';
import { PressArea } from '../components/PressArea';
import { useTexts } from '../texts';
import type { HeaderButtonProps } from './types';

interface InboxButtonProps extends HeaderButtonProps {
  /**
   * Handed to CountBadge as it is, including when undefined.
   */
  readonly badgesCount?: number;
}

export function InboxButton({ style, iconStyle, onPress, badgesCount }: InboxButtonProps) {
  const t = useTexts();
  const navigation = useNavigation();

  const openInbox = () => {
    // The route is addressed by name, so a navigator in reach must have one called inbox; renaming
    // that route means changing this string too.
    navigation.dispatch(CommonActions.navigate('inbox'));
    onPress?.();
  };

  return (
    <PressArea testID="InboxButton" hitSlop={12} style={style} onPress={openInbox}>
      <FontIcon
        name="inbox"
        accessibilityLabel={t('labels.inbox')}
        size={24}
        color={ColorScale.white}
        style={[styles.icon, iconStyle]}
      />
      <CountBadge count={badgesCount} color={ColorScale.yellow[100]} style={styles.badge} />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  icon: { width: 24, height: 24 },
  badge: { top: -6 },
});
