// Writes notices.json from the licences of what the app ships. After a change of dependencies, run from the root:
//   node packages/settings-mini-app/documents/collectNotices.mjs && npm run format
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';

/**
 * Relative paths start at the working directory, which is why the script has to run from the root.
 */
const read = path => readFileSync(path, 'utf8');

/**
 * Prefers the licence file in the package's folder and otherwise makes a sentence from the
 * `license` field of its package.json, such as "Used under the MIT license."
 */
function licenceOf(name) {
  const folder = `node_modules/${name}`;
  // Accepts both spellings in any case and with any ending, for example LICENSE, Licence.md or
  // license.txt. The anchor leaves out names that merely contain the word. If several match, the
  // first one listed is taken.
  const file = readdirSync(folder).find(entry => /^licen[sc]e/i.test(entry));
  if (file) return read(`${folder}/${file}`);
  return `Used under the ${JSON.parse(read(`${folder}/package.json`)).license} license.`;
}

/**
 * Pairs of name and licence text. The typeface and the icon font are not npm dependencies, so they
 * are added by hand; other bundled works need an entry here too.
 */
const licences = [
  ...Object.keys(JSON.parse(read('package.json')).dependencies).map(name => [name, licenceOf(name)]),
  ['Tarnel typeface', read('assets/fonts/OFL.txt')],
  ['Icon font', read('packages/ui-components/iconFont/LICENSE.txt')],
];

/**
 * Blank lines part the paragraphs, and line breaks within one become single spaces: "A\nB\n\nC"
 * gives ["A B", "C"]. This also makes licences that differ only in line wrapping compare as equal.
 */
const paragraphsOf = text =>
  text
    .split(/\n\s*\n/)
    .map(paragraph => paragraph.replace(/\s+/g, ' ').trim())
    .filter(Boolean);

const noticesByText = new Map();
for (const [name, licence] of licences) {
  const text = paragraphsOf(licence);
  // An array would be compared by identity in a Map, so the joined text is the key. A first
  // encounter creates the notice; later ones find it and add their name to it.
  const notice = noticesByText.get(text.join()) ?? { names: [], text };
  notice.names.push(name);
  noticesByText.set(text.join(), notice);
}

// The output path is relative to this script, unlike the paths that are read. A Map keeps
// insertion order, so the notices follow the order of the dependencies and a rerun gives a small
// diff.
writeFileSync(
  new URL('notices.json', import.meta.url),
  `${JSON.stringify([...noticesByText.values()], null, 2)}\n`,
);
