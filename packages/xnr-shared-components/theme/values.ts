/*
 * Gathers platform flags, fixed when the module loads, and small pure functions for checking and
 * reshaping values.
 */
import { Platform } from 'react-native';

export const isAndroid = Platform.OS === 'android';

export const isWeb = Platform.OS === 'web';

/**
 * `Object()` returns its argument unchanged only for objects, so lists and functions pass while
 * null, strings and numbers do not.
 */
export const isObject = (value: unknown): value is Record<string, unknown> => Object(value) === value;

export const isUndefined = (value: unknown): value is undefined => value === undefined;

export const capitalize = <Text extends string>(text: Text) =>
  (text.charAt(0).toUpperCase() + text.slice(1)) as Capitalize<Text>;

export const removeChildren = <Props extends { readonly children?: unknown }>({
  children: _children,
  ...others
}: Props) => others;

/**
 * `value || 0` turns NaN into 0 before the limits apply, so `clamp(NaN, 2, 5)` is 2.
 */
export const clamp = (value: number, lowest: number, highest: number) =>
  Math.min(highest, Math.max(lowest, value || 0));

/** 0, 1, … up to but not including `count`. */
export const range = (count: number) => Array.from({ length: count }, (_, index) => index);
