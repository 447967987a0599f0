/*
 * Searches the text of the tracked sources with patterns, without running them, to hold two rules
 * about settings. Both tests go through matchesOf, which pairs the first capture group of each hit
 * with its file, so a failing comparison shows where to look.
 */
import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const sources = execFileSync('git', ['ls-files', 'src', 'packages', 'platform'], { encoding: 'utf8' })
  .split('\n')
  .filter(file => /\.tsx?$/.test(file) && !/test|termsOfUse\./.test(file))
  .map(file => ({ file, text: readFileSync(file, 'utf8') }));

const matchesOf = (pattern: RegExp, wanted: (text: string) => boolean = () => true) =>
  sources
    .filter(({ text }) => wanted(text))
    .flatMap(({ file, text }) => Array.from(text.matchAll(pattern), ([, found = '']) => ({ file, found })));

test('whoever deploys the app finds every setting in the docs', () => {
  const docs = readFileSync('docs/settings.md', 'utf8');
  const importsSettings = (text: string) =>
    /import \{[^}]*\b(address|setting)\b[^}]*\} from '[^']*(env|settings)'/.test(text);
  const settings = matchesOf(/\b(?:address|setting)\(\s*'(\w+)'/g, importsSettings);

  // If the pattern stopped matching, the next check would pass on an empty list.
  expect(settings.length).toBeGreaterThan(0);
  expect(settings.filter(({ found }) => !docs.includes(`\`${found}\``))).toEqual([]);
});

test('no host is written into the app but as the default of a setting', () => {
  // The lookbehind passes over a literal that directly follows `setting('NAME', `.
  const hosts = matchesOf(/(?<!setting\(\s*'\w+',\s*)['"`]((?:http|ws)s?:\/\/(?!www\.w3\.org)[a-z][^'"`]*)/g);

  expect(hosts).toEqual([]);
});
