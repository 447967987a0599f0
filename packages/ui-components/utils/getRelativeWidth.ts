import { PixelRatio } from 'react-native';

/** A width scaled for the density of the screen. */
export function getRelativeWidth(width: number) {
  const ratio = PixelRatio.get();
  if (ratio < 1.5) return (0.5 * width) / ratio;
  if (ratio < 2.5) return (1.5 * width) / ratio;
  if (ratio >= 2.5) return (2.5 * width) / ratio;
  return width;
}
