import { Dimensions, Platform } from 'react-native';
import { Colors } from './colors';

export const Fonts = {
  type: {
    base: 'Tarnel-Regular',
    bold: 'Tarnel-Bold',
    emphasis: 'Tarnel-Italic',
    boldEmphasis: 'Tarnel-BoldItalic',
  },
  size: { h3: 30, h4: 24, h5: 20, h6: 19, input: 18, large: 17, regular: 16, medium: 14, small: 12 },
  weight: { normal: '400', mediumBold: Platform.OS === 'android' ? '700' : '500', mediumXBold: '600' },
} as const;

const { width, height } = Dimensions.get('window');

export const Metrics = {
  borderWidthRegular: 1,
  chat: { systemMessageEnd: '35%' },
  icons: { xxxtiny: 8, xxtiny: 16, tiny: 20, small: 24, medium: 32, large: 48, xl: 56 },
  images: { small: 20, medium: 40, large: 60 },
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
  },
  navBarHeight: 56,
  itemCardHeight: 215,
  radius: { tag: 2, chip: 4, card: 8, button: 16, circle: 1000 },
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
} as const;

const shadow = { zIndex: 4, boxShadow: `0 1px 3px ${Colors.Black}${Colors.Opacity(15)}` } as const;

export const ApplicationStyles = {
  shadow,
  card: { ...shadow, backgroundColor: Colors.White, borderRadius: Metrics.radius.card },
} as const;
