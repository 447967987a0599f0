/*
 * Wraps the navigator's back button, dropping href and putting its own style after the props, so a
 * style passed in has no effect.
 */
import { HeaderBackButton, type HeaderBackButtonProps } from '@react-navigation/elements';
import { useTexts } from '../texts';
import { styles } from './styles';

export function BackButton({ href: _, accessibilityLabel, ...props }: HeaderBackButtonProps) {
  const t = useTexts();
  return (
    <HeaderBackButton
      {...props}
      accessibilityLabel={accessibilityLabel ?? t('labels.back')}
      style={styles.backStyle}
    />
  );
}
