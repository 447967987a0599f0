/*
 * Checks the geometry with plain numbers, without rendering: where the bubble starts, when it
 * changes sides and how margins are taken off.
 */
import { computePointerOrigin, fitPlacement, insideMargins } from './geometry';

/**
 * With these sizes the bubble's origin may lie from 8 to 147 across and from 55 to 602 down.
 */
const scene = {
  pointerSize: { width: 235, height: 200 },
  windowDims: { width: 390, height: 844 },
  displayInsets: { top: 47, right: 0, bottom: 34, left: 0 },
};

// In the first row the centre is 320, so x is 320 + 24 - 235 = 109. The other three rows each run
// into a limit.
test.each([
  ['bottom-left', { x: 300, y: 60 }, { x: 109, y: 120 }],
  ['top-right', { x: 20, y: 700 }, { x: 16, y: 480 }],
  ['bottom-right', { x: 340, y: 700 }, { x: 147, y: 602 }],
  ['top-left', { x: 0, y: 100 }, { x: 8, y: 55 }],
] as const)('a bubble %s of %j starts at %j, inside the safe area', (placement, place, origin) => {
  expect(
    computePointerOrigin({ ...scene, placement, spotlightRect: { ...place, width: 40, height: 40 } }),
  ).toEqual(origin);
});

// The bubble needs 228 of height. At 400 both sides have it, so the wish stands.
test.each([
  ['bottom-right', 700, 'top-right'],
  ['top-left', 100, 'bottom-left'],
  ['top-left', 400, 'top-left'],
] as const)('a bubble wanted %s of an element at height %d stands %s', (placement, y, fitting) => {
  expect(fitPlacement({ ...scene, placement, spotlightRect: { x: 100, y, width: 40, height: 40 } })).toBe(
    fitting,
  );
});

test('an element with margins is repeated over itself, not over its margins', () => {
  expect(insideMargins({ x: 0, y: 0, width: 80, height: 56 }, [{ margin: 8 }, { marginLeft: 32 }])).toEqual({
    x: 32,
    y: 8,
    width: 40,
    height: 40,
  });
});
