/*
 * Pins down how theme records, component variants and style lists are merged, and which text
 * colour is chosen for a background. Several checks compare identity or the inputs afterwards,
 * because sharing and changing in place are part of the behaviour.
 */
import type { TextStyle } from 'react-native';
import { composeTheme, contrastColors, deepMerge, mergeStyles } from '..';

test.each([
  ['records merge to any depth', { a: 1, b: { c: 2 } }, { b: { d: 3 } }, { a: 1, b: { c: 2, d: 3 } }],
  ['null replaces', { a: 1 }, { a: null }, { a: null }],
  ['unset keeps', { a: 1 }, { a: undefined }, { a: 1 }],
  ['a list replaces whole', { a: [1, 2] }, { a: [3] }, { a: [3] }],
])('deepMerge: %s', (_name, left, right, merged) => {
  // Kept as text, because a merge that wrote into `left` would also change any reference held to
  // it.
  const before = JSON.stringify(left);
  expect(deepMerge(left, right)).toEqual(merged);
  expect(JSON.stringify(left)).toBe(before);
});

test('variants are laid over their default, in the plain theme too; the rest stays as written', () => {
  const face = { color: 'blue', padding: 4 };
  const untouched = { static: { size: 1 }, underlayColor: 'white' };
  const plain = {
    family: {
      button: { default: { face }, pressed: { face: { color: 'navy' } }, active: undefined, ...untouched },
      bar: { small: { size: 2 } },
    },
  };

  // The family must be the same object, not a copy: the next check relies on `plain` itself having
  // been filled in.
  expect(composeTheme(plain).family).toBe(plain.family);
  expect(plain.family).toEqual({
    button: {
      default: { face },
      pressed: { face: { color: 'navy', padding: 4 } },
      active: { face },
      ...untouched,
    },
    bar: { small: { size: 2 } },
  });
});

test('merged styles: the last record wins, and records win over registered references', () => {
  // A plain number plays the registered reference: it is no object, so its keys cannot be read or
  // merged.
  const reference = 7 as TextStyle;
  expect(mergeStyles()).toBeUndefined();
  expect(mergeStyles([[reference]])).toBe(reference);
  // `false` is dropped and the nested list is flattened; red replaces black while the margin of 1
  // stays.
  expect(mergeStyles({ color: 'black', margin: 1 }, false, [[{ color: 'red' }]])).toEqual({
    color: 'red',
    margin: 1,
  });
  // The reference moves to the front although it was passed last, so that the record still wins.
  expect(mergeStyles({ color: 'red' }, reference)).toEqual([reference, { color: 'red' }]);
  expect(mergeStyles(reference, reference)).toEqual([reference, reference]);
});

// In the last row both candidates are white, so their ratios tie. The tie goes to the dark
// argument, returned as the caller spelled it: `white`, not `#ffffff`.
test.each([
  ['#ffc220', '#ffffff', '#000000', '#000000'],
  ['#002d58', '#ffffff', '#000000', '#ffffff'],
  ['#777777', '#ffffff', 'white', 'white'],
])('on %s, of %s and %s, %s is chosen', (background, light, dark, chosen) => {
  expect(contrastColors(background, light, dark)).toBe(chosen);
});
