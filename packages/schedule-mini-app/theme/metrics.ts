/*
 * Adds this app's measures to the shared ones and derives the shadow and card styles.
 */
import { Metrics as shared } from '@velmora/xnr-shared-components/metrics';
import { Dimensions } from 'react-native';
import { Colors } from './colors';

/**
 * Measured once, on import, so a window resized later does not change the figures below. The
 * shorter side counts as the width.
 */
const { width, height } = Dimensions.get('window');

export const Metrics = {
  ...shared,
  margins: { zero: 0, ...shared.margins },
  chat: { systemMessageEnd: '35%' },
  navBarHeight: 56,
  itemCardHeight: 215,
  // Of the device held upright.
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
} as const;

const shadow = { zIndex: 4, boxShadow: `0 1px 3px ${Colors.Black}${Colors.Opacity(15)}` } as const;

export const ApplicationStyles = {
  shadow,
  card: { ...shadow, backgroundColor: Colors.White, borderRadius: Metrics.radius.card },
} as const;
