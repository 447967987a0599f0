import { isAndroid } from './values';

/** The faces, sizes and weights with which the mini apps' own themes begin. */
export const Fonts = {
  type: {
    base: 'Tarnel-Regular',
    bold: 'Tarnel-Bold',
    emphasis: 'Tarnel-Italic',
    boldEmphasis: 'Tarnel-BoldItalic',
  },
  size: { h3: 30, h4: 24, h5: 20, h6: 19, input: 18, large: 17, regular: 16, medium: 14, small: 12 },
  weight: { normal: '400', mediumBold: isAndroid ? '700' : '500', mediumXBold: '600' },
} as const;
