import { Metrics as common } from '@velmora/xnr-shared-components/metrics';
import { Dimensions, Platform } from 'react-native';

export const isIos = Platform.OS === 'ios';
export const isAndroid = Platform.OS === 'android';
export const isBrowser = Platform.OS === 'web';

export const Fonts = {
  type: { base: 'Tarnel-Regular', bold: 'Tarnel-Bold', barcode: 'PTMono-Regular' },
  size: { h2: 36, h3: 30, h4: 24, h5: 20, h6: 19, input: 18, large: 17, regular: 16, medium: 14, small: 12 },
  weight: { normal: '400', mediumBold: isAndroid ? '700' : '500', mediumXBold: '600' },
} as const;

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
