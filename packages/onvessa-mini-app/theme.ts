import { ColorScale } from '@velmora/xnr-shared-components/theme';

export const Colors = {
  tileHeaderColor: ColorScale.gray['160'],
  white: ColorScale.white,
  backgroundWhite: ColorScale.gray['5'],
  screenBackground: ColorScale.gray['10'],
  assistantPrimary: ColorScale.blue['100'],
  charcoalGrey: ColorScale.gray['140'],
  placeholderText: ColorScale.gray['100'],
  secondary: ColorScale.glimmet['100'],
  warningBoxBorder: ColorScale.gray['50'],
  error: ColorScale.red['110'],
  windowTint: 'rgba(0, 0, 0, 0.1)',
} as const;
