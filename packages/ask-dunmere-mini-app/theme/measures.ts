import { Metrics as common } from '@velmora/xnr-shared-components/metrics';
import { Platform } from 'react-native';

export const isIos = Platform.OS === 'ios';
export const isAndroid = Platform.OS === 'android';
export const isBrowser = Platform.OS === 'web';

export const Fonts = {
  type: { base: 'Tarnel-Regular', bold: 'Tarnel-Bold' },
  size: { h2: 36, h3: 30, h4: 24, h5: 20, h6: 19, input: 18, large: 17, regular: 16, medium: 14, small: 12 },
  weight: { normal: '400', mediumBold: isAndroid ? '700' : '500', mediumXBold: '600' },
} as const;

export const Metrics = {
  ...common,
  chat: { messageWidth: '80%' },
  navBarHeight: 56,
  margins: { ...common.margins, listBottom: 48 },
} as const;
