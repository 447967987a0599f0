/**
 * Turns the window's size into the button's places, its limits and the zone of the trash can.
 * Fingers come in as window coordinates, but the places are translations of `box`, so the two
 * cannot be compared directly.
 */
export type Side = 'left' | 'right';

export interface Point {
  readonly x: number;
  readonly y: number;
}

export const BUTTON_HEIGHT = 56;
export const PARKED_WIDTH = 95;
export const SLID_IN_WIDTH = 230;
const LEAST_TITLE_WIDTH = 50;

/** Where the button can be. A position is a translation of its box, which lies beside the window's centre. */
export function geometryOf({ width, height }: { readonly width: number; readonly height: number }) {
  const middleX = width / 2;
  const middleY = height / 2;
  const maxY = middleY - 100;
  const minY = 150 - middleY;

  return {
    maxY,
    box: { left: middleX - 28, top: middleY - 28 - BUTTON_HEIGHT },
    outOfViewX: middleX + 100,

    getY: (y: number) => Math.max(minY, Math.min(maxY, y)),
    sideAt: (fingerX: number): Side => (fingerX < middleX ? 'left' : 'right'),
    parkedX: (side: Side) => (side === 'left' ? -middleX : middleX - 30),

    // In a window 400 wide, a title of 100 at the right gives 200 - 100 - 50 = 50. The pill then
    // starts at 172 + 50 = 222 and shows 178.
    slidInX(side: Side, titleWidth: number) {
      const room = Math.max(LEAST_TITLE_WIDTH, titleWidth);
      return side === 'left' ? room + 30 - middleX : middleX - room - 50;
    },

    isOnDropZone: ({ x, y }: Point) => Math.abs(x - middleX) < 60 && y > 2 * maxY + 20 && y < 2 * maxY + 120,
  };
}
