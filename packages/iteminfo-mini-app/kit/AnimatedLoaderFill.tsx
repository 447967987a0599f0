/*
 * Paints a placeholder with a band of light that sweeps across it from left to right, over and
 * over. One animated value runs from 0 to 1 and is mapped to a horizontal shift of a gradient
 * layer, and the box around it clips whatever moves outside.
 */
import { useEffect, useId, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Colors } from './Colors';

interface AnimatedLoaderFillProps {
  readonly backgroundColor?: string;
  readonly highlightColor?: string;
  /** Milliseconds for one sweep. */
  readonly speed?: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly accessibilityLabel?: string;
  readonly testID?: string;
}

/**
 * The shift is in layout units and does not depend on the width of the box: progress 0.25 gives
 * -100, and 0.5 puts the layer exactly over the box.
 */
const SWEEP = { inputRange: [0, 1], outputRange: [-200, 200] };

/** The shimmer that holds the place of what is loading. It fills its parent unless `style` gives a size. */
export function AnimatedLoaderFill({
  backgroundColor = Colors.loaderBackgroundColor,
  highlightColor = Colors.loaderHighlightColor,
  speed = 800,
  style,
  accessibilityLabel,
  testID = 'animated-fill',
}: AnimatedLoaderFillProps) {
  // `useId` may return characters such as colons, which could break the `url(#…)` reference, so
  // only word characters are kept. On the web, SVG ids are shared by the whole page, hence one for
  // each instance.
  const gradient = `shimmer${useId().replace(/\W/g, '')}`;
  // The initialiser function creates the value once; a new value on each render would restart the
  // sweep.
  const [progress] = useState(() => new Animated.Value(0));

  // `isInteraction: false` matters because an endless loop would otherwise hold back work that
  // waits for interactions to finish. A changed `speed` stops the loop and starts a new one.
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: speed,
        easing: Easing.ease,
        useNativeDriver: Platform.OS !== 'web',
        isInteraction: false,
      }),
    );
    sweep.start();
    // Without this the loop would go on after unmounting.
    return () => sweep.stop();
  }, [progress, speed]);

  // Screen readers get a progress bar only if a label is passed.
  return (
    <View
      testID={testID}
      accessible={!!accessibilityLabel}
      role={accessibilityLabel ? 'progressbar' : undefined}
      accessibilityLabel={accessibilityLabel}
      style={[styles.box, { backgroundColor }, style]}
    >
      <Animated.View
        testID="AnimatedLoaderFill"
        style={[StyleSheet.absoluteFill, { transform: [{ translateX: progress.interpolate(SWEEP) }] }]}
      >
        <Svg width="100%" height="100%" aria-hidden>
          <Defs>
            <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="0">
              <Stop offset="0" stopColor={backgroundColor} />
              <Stop offset="0.5" stopColor={highlightColor} />
              <Stop offset="1" stopColor={backgroundColor} />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${gradient})`} />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: '100%', height: '100%', overflow: 'hidden' } });
