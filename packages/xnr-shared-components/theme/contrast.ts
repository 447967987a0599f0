/*
 * Chooses between two text colours by their contrast with a background, computed from luminance.
 */
import { processColor } from 'react-native';

function luminance(color: string) {
  // Packed as alpha, red, green and blue bytes. Alpha is ignored, and a colour that cannot be read
  // counts as black.
  const packed = Number(processColor(color) ?? 0);
  const linear = (shift: number) => {
    const share = ((packed >>> shift) & 0xff) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * linear(16) + 0.7152 * linear(8) + 0.0722 * linear(0);
}

/** The contrast ratio of the accessibility guidelines: 1 for equal colours, 21 for black on white. */
export function colorContrast(first: string, second: string) {
  // The added 0.05 keeps the divisor above zero: white on black gives 1.05 / 0.05 = 21.
  const both = [luminance(first) + 0.05, luminance(second) + 0.05];
  return Math.max(...both) / Math.min(...both);
}

export const contrastColors = (background: string, light = '#ffffff', dark = '#000000') =>
  colorContrast(background, dark) >= colorContrast(background, light) ? dark : light;
