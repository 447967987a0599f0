/*
 * Writes position 7 as 007, and an undefined or negative one as dashes.
 */
import { TEXTS } from '../../constants/texts';

export const positionText = (position: number | undefined) =>
  position === undefined || position < 0 ? TEXTS.SEPARATOR_DOUBLE_DASH : String(position).padStart(3, '0');
