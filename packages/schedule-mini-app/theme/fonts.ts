/*
 * Lists font families, sizes and weights; the medium bold weight is 700 on Android and 500
 * elsewhere.
 */
import { Platform } from 'react-native';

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
