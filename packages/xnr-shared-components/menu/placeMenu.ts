import type { LayoutRectangle, ViewStyle } from 'react-native';

export type Anchor = LayoutRectangle;

const MARGIN = 8;

/** Opens towards the larger part of the screen, so the menu never leaves it. */
export function placeMenu(
  { x, y, width, height }: Anchor,
  screen: { width: number; height: number },
): ViewStyle {
  const below = screen.height - y - height;
  const toTheRight = screen.width - x - width;
  const side = Math.max(MARGIN, Math.min(x, toTheRight));
  return {
    position: 'absolute',
    ...(below >= y ? { top: y + height } : { bottom: screen.height - y }),
    ...(toTheRight >= x ? { left: side } : { right: side }),
    maxHeight: Math.max(below, y) - MARGIN,
    maxWidth: screen.width - side - MARGIN,
  };
}
