// Writes notices.json from the licences of what the app ships. Run it from the root after changing dependencies:
//   npx tsx packages/settings-mini-app/documents/collectNotices.ts
import { execSync } from 'node:child_process';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';

const read = (path: string) => readFileSync(path, 'utf8');

function licenceOf(name: string) {
  const folder = `node_modules/${name}`;
  const file = readdirSync(folder).find(entry => /licen[sc]e/i.test(entry));
  if (file) return read(`${folder}/${file}`);
  return `Used under the ${JSON.parse(read(`${folder}/package.json`)).license} license.`;
}

const paragraphsOf = (text: string) =>
  text
    .split(/\n\s*\n/)
    .map(paragraph => paragraph.replace(/\s+/g, ' ').trim())
    .filter(Boolean);

const libraries = Object.keys(JSON.parse(read('package.json')).dependencies);
const works = [
  ...libraries.map(name => ({ name, licence: licenceOf(name) })),
  { name: 'Tarnel typeface', licence: read('assets/fonts/OFL.txt') },
  { name: 'Icon font', licence: read('packages/ui-components/iconFont/LICENSE.txt') },
];

// Works under the very same text share one notice.
const notices = new Map<string, { names: string[]; text: string[] }>();
for (const { name, licence } of works) {
  const text = paragraphsOf(licence);
  const names = notices.get(text.join())?.names ?? [];
  notices.set(text.join(), { names: [...names, name], text });
}

const file = 'packages/settings-mini-app/documents/notices.json';
writeFileSync(file, JSON.stringify([...notices.values()], null, 2));
execSync(`npx biome format --write ${file}`);
