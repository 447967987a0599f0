import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { isBrowser } from '../theme';

interface Props {
  /** How many take turns, and which of them this is. */
  readonly count: number;
  readonly place: number;
  readonly staggerMs: number;
  readonly effect: { readonly scaleY: number } | { readonly translateY: number };
  readonly style: StyleProp<ViewStyle>;
}

const HALF_BOUNCE_MS = 200;

/** One of a row of shapes that go to `effect` and back, one after another, for as long as they are shown. */
export function Bouncing({ count, place, staggerMs, effect, style }: Props) {
  const [clock] = useState(() => new Animated.Value(0));
  const round = 2 * HALF_BOUNCE_MS + (count - 1) * staggerMs;

  useEffect(() => {
    const options = { toValue: round, duration: round, easing: (share: number) => share };
    const loop = Animated.loop(
      Animated.timing(clock, { ...options, useNativeDriver: !isBrowser, isInteraction: false }),
    );
    loop.start();
    return () => loop.stop();
  }, [clock, round]);

  const inputRange = [0, 1, 2].map(half => place * staggerMs + half * HALF_BOUNCE_MS);
  const between = (rest: number, peak: number) =>
    clock.interpolate({ inputRange, outputRange: [rest, peak, rest], extrapolate: 'clamp' });
  const transform =
    'scaleY' in effect
      ? [{ scaleY: between(1, effect.scaleY) }]
      : [{ translateY: between(0, effect.translateY) }];
  return <Animated.View style={[style, { transform }]} />;
}
