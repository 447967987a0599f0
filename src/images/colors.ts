/*
 * Gathers the app's basic colors, taken from the shared scale except one literal.
 */
import { ColorScale } from '@velmora/xnr-shared-components/theme';

export const Colors = {
  black: ColorScale.black,
  white: ColorScale.white,
  underlayBlue: ColorScale.blue['160'],
  primaryBlue: ColorScale.blue['100'],
  primaryNavyBlue: '#041e42',
} as const;
