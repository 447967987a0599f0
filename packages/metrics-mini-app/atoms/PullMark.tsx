import { useEndlessTurn } from '@velmora/ui-components/hooks';
import type { ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

export interface PullMarkProps {
  /** The page reloads. */
  readonly active: boolean;
  /** Negative while the page is pulled past its top. */
  readonly scrollPosition: Animated.Value;
  readonly speed?: number;
  readonly style?: StyleProp<ViewStyle>;
}

interface Mark extends PullMarkProps {
  readonly testID?: string;
  readonly children: ReactNode;
}

/** What comes down and turns with a pull, and keeps turning while the page reloads. */
export function PullMark({ active, scrollPosition, speed = 1, style, ...others }: Mark) {
  const endlessTurn = useEndlessTurn(1500 * speed, active);
  const atPull = <Value extends number | string>(distance: number, value: Value, atRest: Value) =>
    scrollPosition.interpolate({
      inputRange: [-distance, 0],
      outputRange: [value, atRest] as number[] | string[],
    });

  // Only iOS holds the page down during a refresh, so the offset cannot say where the mark stands then.
  const place = active
    ? { transform: [{ translateY: 16 }, { rotate: endlessTurn }] }
    : {
        opacity: atPull(50, 1, 0),
        transform: [{ translateY: atPull(100, 50, 0) }, { rotate: atPull(500, '360deg', '0deg') }],
      };

  // The endless turn runs on the native side and the pull does not; one view cannot change between them.
  return <Animated.View {...others} key={String(active)} style={[style, place]} />;
}
