/*
 * Feeds timed keys to a recogniser and checks which code, if any, it reports. Scanned keys mostly
 * come 5 apart and typed ones 120; the cases vary the pause before a scan and the keys that come
 * late.
 */
import { createRecogniser } from './recogniser';

const CODE = '036000291452';
const byHand = (text: string, gap = 120) => Array.from(text, key => [key, gap] as const);
/** The keys of a scan, after a pause. Some of them are late. */
const scanAfter = (pause: number, late: Readonly<Record<number, number>> = {}) =>
  Array.from(CODE, (key, index) => [key, { 0: pause, ...late }[index] ?? 5] as const);

type Keys = readonly (readonly [key: string, gap: number])[];

/**
 * Gaps are added up from 1000, so gaps of 2000 and 5 become the times 3000 and 3005. The default
 * gives each case a recogniser with no earlier keys.
 */
function codeOf(keys: Keys, recognise = createRecogniser()) {
  let at = 1000;
  const strokes = [...keys, ['Enter', 5] as const].map(([key, gap]) => {
    at += gap;
    return recognise(key, at);
  });
  // Only the result of the closing Enter counts.
  return strokes.at(-1)?.code;
}

// `scanAfter(2000, { 1: 200 })` gives the gaps 2000 and 200, then 5 for the other ten keys.
test.each([
  ['a scan', scanAfter(2000), CODE],
  ['a scan whose second key is late', scanAfter(2000, { 1: 200 }), CODE],
  ['a scan with a late key in its middle', scanAfter(2000, { 6: 200 }), CODE],
  ['a scan right after a typed comment', [...byHand('Wet floor'), ...scanAfter(90)], CODE],
  ['a scan right after two quick digits', [...byHand('4'), ['5', 20], ...scanAfter(600)], CODE],
  ['a scan soon after a single key', [...byHand('5', 2000), ...scanAfter(300)], CODE],
  ['a scan right after a paste or a deletion', [['', 2000], ...scanAfter(90)], CODE],
  [
    'a scan of a short label',
    [
      ['A', 2000],
      ['7', 5],
      ['-', 5],
      ['1', 5],
    ],
    'A7-1',
  ],
  ['a scan right after another', [...scanAfter(2000), ['Enter', 5], ...scanAfter(60)], CODE],
  ['a person', byHand('036000291452'), undefined],
  [
    'a person who types some digits quickly',
    [...byHand('0360'), ['0', 20], ['0', 20], ...byHand('29')],
    undefined,
  ],
] as const)('%s', (_, keys, expected) => expect(codeOf(keys)).toBe(expected));

// With `hasKeyTimes`, a scan must be told from a single key only 150 before it, where the table
// above allows 300.
test.each([
  ['a scan right after a single key', [['5', 2000], ...scanAfter(150)]],
  ['a scan with a late key in its middle', scanAfter(2000, { 6: 200 })],
] as const)("%s, by the keys' own times", (_, keys) =>
  expect(codeOf(keys, createRecogniser({ hasKeyTimes: true }))).toBe(CODE),
);
