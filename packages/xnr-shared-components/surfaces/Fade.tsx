import { Animated, type ViewProps } from 'react-native';
import { usePresence } from '../theme/usePresence';

export interface FadeProps extends ViewProps {
  readonly visible?: boolean;
  readonly duration?: number;
}

/** Fades its children in, and out again before it stops rendering them. */
export function Fade({ visible = true, duration = 200, style, ...others }: FadeProps) {
  const { progress, present } = usePresence(visible, duration);
  return present ? <Animated.View {...others} style={[style, { opacity: progress }]} /> : null;
}
