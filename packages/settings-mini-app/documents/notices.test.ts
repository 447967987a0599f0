/*
 * Compares the dependencies in package.json with the names in notices.json, so that a library
 * added without a new notice fails the tests. The path is relative, so the tests must run from the
 * root.
 */
import { readFileSync } from 'node:fs';
import notices from './notices.json';

test('every library that the app ships has its notice (if not, run collectNotices.ts)', () => {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));

  // One notice can cover several libraries, so the lists of names are flattened before the
  // comparison.
  const named = notices.flatMap(({ names }) => names);

  // Comparing the missing names with an empty list makes a failure print which libraries lack a
  // notice. Names that are no longer dependencies do not fail it.
  expect(Object.keys(dependencies).filter(library => !named.includes(library))).toEqual([]);
});
