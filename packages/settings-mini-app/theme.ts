/*
 * Names the screen colours by role, so separator and pressed can part although both are gray 10
 * now.
 */
import { ColorScale } from '@velmora/xnr-shared-components';

export const colors = {
  background: ColorScale.white,
  sectionBackground: ColorScale.gray['5'],
  separator: ColorScale.gray['10'],
  pressed: ColorScale.gray['10'],
  note: ColorScale.gray['100'],
  icon: ColorScale.gray['140'],
  link: ColorScale.blue['100'],
  onHeader: ColorScale.white,
} as const;
