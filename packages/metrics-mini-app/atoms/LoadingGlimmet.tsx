import { useEndlessTurn } from '@velmora/ui-components/hooks';
import { ColorScale, GlimmetIcon } from '@velmora/xnr-shared-components';
import { Animated } from 'react-native';

export function LoadingGlimmet({ size }: { readonly size: number }) {
  const rotate = useEndlessTurn(1500);
  return (
    <Animated.View role="progressbar" style={{ alignSelf: 'center', transform: [{ rotate }] }}>
      <GlimmetIcon size={size} color={ColorScale.gray[100]} />
    </Animated.View>
  );
}
