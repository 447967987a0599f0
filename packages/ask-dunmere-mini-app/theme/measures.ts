/*
 * Measures and fonts of the mini app, laid over the shared design system's own, with the platform
 * flags that some of them depend on.
 */
import { Fonts as commonFonts } from '@velmora/xnr-shared-components/fonts';
import { Metrics as common } from '@velmora/xnr-shared-components/metrics';
import { Dimensions, Platform } from 'react-native';

export const isIos = Platform.OS === 'ios';
export const isAndroid = Platform.OS === 'android';
export const isBrowser = Platform.OS === 'web';

/**
 * The order of the spreads decides: barcode overrides a shared font of that name, while h2 is only
 * a fallback that a shared h2 would replace.
 */
export const Fonts = {
  ...commonFonts,
  type: { ...commonFonts.type, barcode: 'PTMono-Regular' },
  size: { h2: 36, ...commonFonts.size },
} as const;

/**
 * Read once when the module loads, so a later turn or resize changes nothing below.
 */
const { width, height } = Dimensions.get('window');

export const Metrics = {
  ...common,
  chat: { messageWidth: '80%' },
  navBarHeight: 56,
  itemCardHeight: isIos ? 215 : 230,
  /** Held upright, whichever way the device was turned at the start. */
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
  margins: { ...common.margins, zero: 0, listBottom: 48 },
} as const;
