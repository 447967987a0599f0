import type { Animated, ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { isObject, isUndefined } from './values';

/** What a theme part can say: it may dress a view, a text or an icon. */
export type PartStyle = ViewStyle & TextStyle & { tintColor?: ColorValue };

export const flattenStyles = (styles: readonly unknown[]): unknown[] => styles.flat(Number.POSITIVE_INFINITY);

/** Later records win key by key, and records win over registered references. */
export function mergeStyles<Style = PartStyle>(
  ...styles: readonly StyleProp<NoInfer<Style>>[]
): StyleProp<Style>;
export function mergeStyles(...styles: readonly unknown[]): unknown {
  const entries = flattenStyles(styles);
  if (entries.length <= 1) return entries[0];
  const merged = Object.assign({}, ...entries.filter(isObject));
  const references = entries.filter(entry => entry && !isObject(entry));
  if (references.length === 0) return merged;
  return references.length === entries.length ? references : [...references, merged];
}

// biome-ignore format: related keys stand on one line
const ANIMATABLE_KEYS = [
  'color', 'backgroundColor', 'fontSize',
  'left', 'right', 'top', 'bottom',
  'padding', 'paddingVertical', 'paddingHorizontal', 'paddingLeft', 'paddingRight', 'paddingTop', 'paddingBottom',
  'margin', 'marginVertical', 'marginHorizontal', 'marginLeft', 'marginRight', 'marginTop', 'marginBottom',
  'borderColor', 'borderWidth', 'borderLeftWidth', 'borderRightWidth', 'borderTopWidth', 'borderBottomWidth',
  'opacity', 'elevation', 'tintColor',
] as const;

/** Splits a resting style into what follows `progress` (0 at rest, 1 pressed) and what stays. */
export function interpolateStyles(
  progress: Animated.Value,
  resting: PartStyle = {},
  pressed: PartStyle = {},
) {
  const cleaned = { ...resting };
  const moving: Record<string, Animated.AnimatedInterpolation<string | number>> = {};
  for (const key of ANIMATABLE_KEYS) {
    const ends = [resting[key], pressed[key]];
    if (ends.some(isUndefined)) continue;
    moving[key] = progress.interpolate({ inputRange: [0, 1], outputRange: ends as string[] | number[] });
    delete cleaned[key];
  }
  return { interpolated: moving as Animated.WithAnimatedObject<PartStyle>, cleaned };
}

/** Corners of this radius are fully round at any size. */
export const ROUND = 9999;
