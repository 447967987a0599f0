/*
 * Draws a close icon to press, with a translated label for screen readers and a touch area that
 * reaches 12 beyond it on each side.
 */
import { CloseIcon, Touchable } from '@velmora/xnr-shared-components';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTexts } from '../texts';

interface Props {
  readonly onPress?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

export function CloseButton({ onPress, style }: Props) {
  const t = useTexts();
  return (
    <Touchable aria-label={t('common.close')} onPress={onPress} hitSlop={12} style={style}>
      <CloseIcon size={24} />
    </Touchable>
  );
}
