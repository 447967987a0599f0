/*
 * Checks how raw directory records become roster entries, and how names, shifts, ages and search
 * results come out of them. Most cases start from one valid record and override just the fields
 * that matter, then run it through the real transformation, so the filter tests cover that step as
 * well.
 */
import { transformAssociate } from '../services/transformAssociate';
import { getMomentString } from '../shared/age';
import { getFullName, getNameWithInitial, getSentenceCaseForName } from '../shared/people';
import type { DirectoryAssociate } from '../shared/types';
import { getFilteredAssociates } from './getFilteredAssociates';

const record = (fields: DirectoryAssociate) => ({
  userId: 'A.s00100',
  firstName: 'ANN',
  lastName: 'LEE',
  ...fields,
});
/**
 * With `preferred` false the preferred names are ignored, even when the record has them.
 */
const entryOf = (fields: DirectoryAssociate, preferred = true) =>
  transformAssociate([record(fields)], preferred)[0];

// The last two cases belong together: pay type "S" counts as clocked in despite clock status 2,
// but not with employment status "I".
test.each<[DirectoryAssociate, boolean, boolean]>([
  [{ payType: 'H' }, false, false],
  [{ punch: { clockStatus: '9' } }, true, false],
  [{ punch: { clockStatus: '2', lastPunchType: '05' } }, false, true],
  [{ payType: 'S', punch: { clockStatus: 2 } }, true, false],
  [{ payType: 'S', employmentStatus: 'I' }, false, false],
])('%j is clocked in: %s, at a meal: %s', (fields, clockedIn, isAtMeal) => {
  expect(entryOf(fields)).toMatchObject({ clockedIn, isAtMeal });
});

test('names and shifts are made readable, and a broken record is left out', () => {
  const preferred = { preferredFirstName: 'Al', preferredMiddleName: 'B', preferredLastName: 'McCoy' };
  expect(getFullName(entryOf(preferred))).toBe('Al B McCoy');
  expect(getFullName(entryOf(preferred, false))).toBe('Ann Lee');
  // A preferred first name alone is not enough, so the regular name is used.
  expect(getFullName(entryOf({ preferredFirstName: 'Al' }))).toBe('Ann Lee');
  // Times are read as written: the offset of +11:00 does not move 00:05, and a space may stand in
  // place of the "T".
  expect(
    entryOf({ schedule: [{ startTime: '2027-03-02T00:05:00+11:00', endTime: '2027-03-02 17:30' }] }),
  ).toMatchObject({
    schedStartTime: '12:05am',
    schedEndTime: '5:30pm',
  });
  // Of the three records, one lacks a last name and one is null, which leaves one.
  expect(transformAssociate([record({ lastName: '' }), null as never, record({})], true)).toHaveLength(1);
});

// Busy still counts as available to talk, as Joe shows, while Zed's do-not-disturb does not.
// "cash" finds Ann through her job, not her name.
test.each([
  ['', 'Roster', ['Ann Lee', 'Joe Ann', 'Zed Off']],
  ['', 'Available to talk', ['Joe Ann']],
  ['', 'Clocked in', ['Joe Ann', 'Zed Off']],
  [' ANN', 'Roster', ['Joe Ann']],
  ['cash', 'Roster', ['Ann Lee']],
  ['', 'Messages', []],
] as const)('"%s" under "%s" finds %j', (text, filter, names) => {
  // Given in the order Zed, Joe, Ann, so that the expected names prove the sorting too.
  const roster = transformAssociate(
    [
      record({ firstName: 'Zed', lastName: 'Off', payType: 'S', imPresence: { status: 'Dnd' } }),
      record({ firstName: 'Joe', lastName: 'Ann', payType: 'S', imPresence: { status: 'Busy' } }),
      record({ jobCategoryCodeDesc: 'Cashier' }),
    ],
    false,
  );
  expect(getFilteredAssociates(roster, text, filter).map(getFullName)).toEqual(names);
});

test('short names', () => {
  expect(['Ana Maria Reyes', 'Cher', ''].map(name => getNameWithInitial(name))).toEqual([
    'Ana R.',
    'Cher',
    '',
  ]);
  // The leading space goes, a letter after a hyphen is capitalised, and one after an apostrophe
  // stays small.
  expect(getSentenceCaseForName(" MARY-ann o'neil")).toBe("Mary-Ann O'neil");
});

test.each([
  [10, '1s'],
  [12 * 60, '12m'],
  [3600, '1h'],
  [5 * 86_400, '5d'],
])('%i seconds ago is %s, from seconds or milliseconds', (age, text) => {
  const now = 1_800_000_000_000;
  // Each age is tried as a number of seconds and as a string of milliseconds. For 720 seconds
  // these are 1799999280 and "1799999280000", and both must give "12m".
  expect([now / 1000 - age, String(now - age * 1000)].map(time => getMomentString(time, now))).toEqual([
    text,
    text,
  ]);
});
