import { Fonts as commonFonts } from '@velmora/xnr-shared-components/fonts';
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
  type: commonFonts.type,
  size: { ...commonFonts.size, h1: 36, h2: 30, h3: 28 },
  weight: { normal: '400', mediumBold: '700', mediumXBold: '600', largeBold: '800' },
  lineHeight: { paragraph: 22 },
} as const;
