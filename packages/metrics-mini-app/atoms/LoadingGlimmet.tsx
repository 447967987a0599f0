/*
 * Turns an icon endlessly as a sign of loading. The turning view itself is the accessible element,
 * so a screen reader meets one labelled progress bar.
 */
import { useEndlessTurn } from '@velmora/ui-components/hooks';
import { ColorScale, GlimmetIcon } from '@velmora/xnr-shared-components';
import { Animated } from 'react-native';
import { useTexts } from '../texts';

export function LoadingGlimmet({ size }: { readonly size: number }) {
  const t = useTexts();
  const rotate = useEndlessTurn(1500);
  return (
    <Animated.View
      accessible
      role="progressbar"
      aria-label={t('loading')}
      style={{ alignSelf: 'center', transform: [{ rotate }] }}
    >
      <GlimmetIcon size={size} color={ColorScale.gray[100]} />
    </Animated.View>
  );
}
