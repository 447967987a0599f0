import { Dimensions, Platform } from 'react-native';

export const isIos = Platform.OS === 'ios';
export const isAndroid = Platform.OS === 'android';
export const isBrowser = Platform.OS === 'web';

export const Fonts = {
  type: { base: 'Tarnel-Regular', bold: 'Tarnel-Bold' },
  size: { h2: 36, h3: 30, h4: 24, h5: 20, h6: 19, input: 18, large: 17, regular: 16, medium: 14, small: 12 },
  weight: { normal: '400', mediumBold: isAndroid ? '700' : '500', mediumXBold: '600' },
} as const;

const { width, height } = Dimensions.get('window');

export const Metrics = {
  borderWidthRegular: 1,
  chat: { messageWidth: '80%' },
  navBarHeight: 56,
  itemCardHeight: isAndroid ? 230 : 215,
  margins: {
    zero: 0,
    xxsmall: 2,
    xsmall: 4,
    small: 6,
    base: 8,
    medium: 12,
    large: 16,
    xlarge: 20,
    xxlarge: 24,
    xxxlarge: 32,
    listBottom: 48,
  },
  icons: { xxxtiny: 8, xxtiny: 16, tiny: 20, small: 24, medium: 32, large: 48, xl: 56 },
  images: { small: 20, medium: 40, large: 60 },
  radius: { tag: 2, chip: 4, card: 8, button: 16, circle: 1000 },
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
} as const;
