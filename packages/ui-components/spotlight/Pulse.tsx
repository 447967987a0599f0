/*
 * Draws a halo that grows and fades in a loop behind whatever it wraps. One animated value drives
 * both effects, so they stay in step.
 */
import { useLoop } from '@velmora/xnr-shared-components/theme';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { White } from '../constants';

export interface PulseConfig {
  readonly color?: string;
  /** Of one beat, in milliseconds. */
  readonly duration?: number;
}

/** A halo that keeps swelling and fading behind its content. */
export function Pulse({
  color = White,
  duration = 1400,
  children,
}: PulseConfig & { readonly children: ReactNode }) {
  // Each effect maps the beat from 0 to 1 onto its own range. Halfway, at 0.5, the opacity is 0.3
  // and the scale 1.2.
  const beat = useLoop(1, duration);
  const between = (from: number, to: number) =>
    beat.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  return (
    <View>
      <Animated.View
        style={[
          styles.halo,
          { backgroundColor: color, opacity: between(0.6, 0), transform: [{ scale: between(1, 1.4) }] },
        ]}
      />
      <View>{children}</View>
    </View>
  );
}

/**
 * The halo starts 6 beyond the content on each side, so it shows even before it grows.
 */
const styles = StyleSheet.create({
  halo: { position: 'absolute', top: -6, right: -6, bottom: -6, left: -6, borderRadius: 32 },
});
