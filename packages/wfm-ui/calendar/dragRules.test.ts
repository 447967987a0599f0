/*
 * Checks when a drag starts and when a release completes it, for the closed calendar and, with the
 * signs turned, for the open one.
 */
import { completesDrag, startsDrag } from './dragRules';

test('a drag starts after 30 points, in the one direction that the calendar can go', () => {
  expect([30, 31, -100].map(down => startsDrag(down, false))).toEqual([false, true, false]);
  expect([-30, -31, 100].map(down => startsDrag(down, true))).toEqual([false, true, false]);
});

// Half of the travel of 194 is 97. At 96 the speed has to decide, and 0.4 is below the 0.5 that it
// takes.
test.each([
  ['half way', 97, 0, true],
  ['short of it', 96, 0.4, false],
  ['after a flick', 40, 0.5, true],
  ['above its start, however fast', -40, -2, false],
])('released %s, the closed calendar opens: %s', (_, down, speed, opens) => {
  expect(completesDrag(down, speed, false)).toBe(opens);
  expect(completesDrag(-down, -speed, true)).toBe(opens);
});
