/*
 * Maps the roles that colours play on the screens to shades of the shared scale, so a role's shade
 * changes in one place.
 */
import { ColorScale } from '@velmora/xnr-shared-components/theme';

export const colors = {
  background: ColorScale.white,
  text: ColorScale.black,
  note: ColorScale.gray['120'],
  description: ColorScale.gray['140'],
  error: ColorScale.red['110'],
  disabled: ColorScale.gray['50'],
  rim: ColorScale.gray['80'],
  pressed: ColorScale.gray['10'],
  highlight: ColorScale.blue['10'],
  chosen: ColorScale.blue['130'],
  onChosen: ColorScale.white,
  onHeader: ColorScale.white,
} as const;
