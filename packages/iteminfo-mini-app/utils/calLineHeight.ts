import { PixelRatio } from 'react-native';

/** Line heights grow with the font scale by themselves, so a large scale starts from less. */
export function calLineHeight() {
  const scale = PixelRatio.getFontScale();
  if (scale < 1) return 32;
  if (scale === 1) return 30;
  return scale < 1.15 ? 28 : 26;
}
