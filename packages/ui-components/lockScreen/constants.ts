/*
 * Holds the names of the flows, the order of the keys and the course of the wiggle, shared by the
 * pad's components and hooks.
 */
import type { ViewStyle } from 'react-native';

export const CREATE = 'CREATE';
export const ENTRY = 'ENTRY';
export const CHANGE = 'CHANGE';

export type KeyValue = number | 'biometric' | 'delete';

export const KEYPAD_RADIUS = 16;

/**
 * Three keys fill a row, so the order here is the order on screen, and the corners belong to the
 * outermost keys.
 */
export const keypadMap: readonly { readonly value: KeyValue; readonly corner?: ViewStyle }[] = [
  { value: 1, corner: { borderTopLeftRadius: KEYPAD_RADIUS } },
  { value: 2 },
  { value: 3, corner: { borderTopRightRadius: KEYPAD_RADIUS } },
  { value: 4 },
  { value: 5 },
  { value: 6 },
  { value: 7 },
  { value: 8 },
  { value: 9 },
  { value: 'biometric', corner: { borderBottomLeftRadius: KEYPAD_RADIUS } },
  { value: 0 },
  { value: 'delete', corner: { borderBottomRightRadius: KEYPAD_RADIUS } },
];

/** The course of the wiggle, and the sideways shift of the dots along it. */
export const InputRange = [0, 0.5, 1, 1.5, 2, 2.5, 3];
/**
 * Pairs with InputRange by position, so both need the same length. The final 0 brings the dots
 * back to rest.
 */
export const OutputRange = [0, -15, 0, 15, 0, -15, 0];
