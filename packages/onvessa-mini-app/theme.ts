import { ColorScale } from '@velmora/xnr-shared-components/theme';

export const Colors = {
  tileHeaderColor: ColorScale.gray['160'],
  white: ColorScale.white,
  backgroundWhite: ColorScale.gray['5'],
  screenBackground: ColorScale.gray['10'],
  assistantPrimary: ColorScale.blue['100'],
  darkestText: '#000000',
  charcoalGrey: ColorScale.gray['140'],
  placeholderText: ColorScale.gray['100'],
  secondary: ColorScale.glimmet['100'],
  warningHighlight: ColorScale.glimmet['100'],
  warningBoxBorder: ColorScale.gray['50'],
  error: ColorScale.red['110'],
  windowTint: 'rgba(0, 0, 0, 0.1)',
} as const;

export const Fonts = {
  type: {
    base: 'Tarnel-Regular',
    bold: 'Tarnel-Bold',
    emphasis: 'Tarnel-Italic',
    boldEmphasis: 'Tarnel-BoldItalic',
  },
  size: {
    h1: 36,
    h2: 30,
    h3: 28,
    h4: 24,
    h5: 20,
    h6: 19,
    input: 18,
    large: 17,
    regular: 16,
    medium: 14,
    small: 12,
  },
  weight: { normal: '400', mediumBold: '700', mediumXBold: '600', largeBold: '800' },
  lineHeight: { paragraph: 22 },
} as const;
