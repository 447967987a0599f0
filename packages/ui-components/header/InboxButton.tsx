import { CommonActions, useNavigation } from '@react-navigation/native';
import { ColorScale } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { CountBadge } from '../components/CountBadge';
import { FontIcon } from '../components/FontIcon';
import { Touchable } from '../components/Touchable';
import { useTexts } from '../texts';
import type { HeaderButtonProps } from './types';

interface InboxButtonProps extends HeaderButtonProps {
  readonly badgesCount?: number;
}

export function InboxButton({ style, iconStyle, onPress, badgesCount }: InboxButtonProps) {
  const t = useTexts();
  const navigation = useNavigation();
  const title = t('labels.inbox');

  const openInbox = () => {
    navigation.dispatch(CommonActions.navigate('inbox'));
    onPress?.();
  };

  return (
    <Touchable
      testID="InboxButton"
      accessibilityLabel={badgesCount ? t('labels.withCount', { title, count: badgesCount }) : title}
      reach={12}
      style={style}
      onPress={openInbox}
    >
      <FontIcon name="inbox" size={24} color={ColorScale.white} style={[styles.icon, iconStyle]} />
      <CountBadge count={badgesCount} color={ColorScale.yellow[100]} style={styles.badge} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  icon: { width: 24, height: 24 },
  badge: { top: -6 },
});
