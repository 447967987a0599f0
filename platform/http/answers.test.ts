import { isRecord, numberOf, recordOf, textOf } from './answers';

test.each([
  ['text', 'text', undefined],
  ['', '', undefined],
  [7, '7', 7],
  [0, '0', 0],
  ['2.50', '2.50', 2.5],
  [' ', ' ', undefined],
  [Number.POSITIVE_INFINITY, 'Infinity', undefined],
  [null, undefined, undefined],
  [true, undefined, undefined],
  [['7'], undefined, undefined],
  [{}, undefined, undefined],
])('%j in an answer is the text %j and the number %j', (value, text, number) => {
  expect(textOf(value)).toBe(text);
  expect(numberOf(value)).toBe(number);
});

test('only a record is taken for one, and an empty body for none', () => {
  expect([{}, [], null, 'page'].map(isRecord)).toEqual([true, false, false, false]);
  expect([{ id: 1 }, '', null, undefined].map(recordOf)).toEqual([
    { id: 1 },
    undefined,
    undefined,
    undefined,
  ]);
  expect(() => recordOf('<html>')).toThrow();
  expect(() => recordOf([])).toThrow();
});
