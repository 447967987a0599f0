/*
 * Draws the spotlight's speech bubble: icon, message, a button and a tip on the edge that faces
 * the element. The caller positions the bubble through `style` and learns its size through
 * `onLayout`; only the tip's place is worked out here.
 */
import { PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { Gray160, TARNEL_REGULAR, White } from '../constants';
import { useTexts } from '../texts';
import { clamp, type Placement, TIP_INSET } from './geometry';

/**
 * Also the width `Spotlight` assumes before the bubble has been measured.
 */
export const POINTER_WIDTH = 235;
const TIP_SIZE = 14;

export interface PointerProps extends Pick<ViewProps, 'testID' | 'style' | 'onLayout'> {
  readonly icon?: ReactNode;
  readonly message?: string;
  readonly buttonText?: string;
  readonly placement: Placement;
  /** Where the tip points, from the bubble's left edge. */
  readonly tipX: number;
  readonly onClose?: () => void;
}

export function Pointer({
  icon,
  message,
  buttonText,
  placement,
  tipX,
  onClose,
  style,
  ...viewProps
}: PointerProps) {
  const t = useTexts();
  // The tip's centre stays between 24 and 211, clear of the rounded corners: a `tipX` of 230
  // becomes 211, so `left` is 204. A bubble above its element has the tip on its bottom edge. Half
  // of the turned square sticks out, and the other half merges with the white bubble.
  const tipPlace = {
    left: clamp(tipX, TIP_INSET, POINTER_WIDTH - TIP_INSET) - TIP_SIZE / 2,
    [placement.startsWith('top') ? 'bottom' : 'top']: -TIP_SIZE / 2,
  };

  return (
    <View style={[styles.bubble, style]} {...viewProps}>
      <View style={[styles.tip, tipPlace]} />
      {icon}
      <Text style={styles.message}>{message}</Text>
      <PrimaryButton onPress={() => onClose?.()}>{buttonText ?? t('gotIt')}</PrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    width: POINTER_WIDTH,
    alignItems: 'center',
    gap: 16,
    padding: 20,
    borderRadius: 12,
    backgroundColor: White,
  },
  tip: {
    position: 'absolute',
    width: TIP_SIZE,
    height: TIP_SIZE,
    backgroundColor: White,
    transform: [{ rotate: '45deg' }],
  },
  message: { fontFamily: TARNEL_REGULAR, fontSize: 16, lineHeight: 22, textAlign: 'center', color: Gray160 },
});
