/*
 * Builds the icon font from the SVGs listed in sources.json. It fixes a code for each name,
 * installs the tools in a temporary folder, gathers the drawings under their icon names, and
 * writes the font and the code table back.
 */
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

// Needed once in a long while, so they are fetched for the run and are no dependency of the app.
const TOOLS = ['svgtofont@6.5.3', '@material-design-icons/svg@0.14.15'];
const FIRST_CODE = 0xe901;

const here = import.meta.dirname;
const readJson = name => JSON.parse(readFileSync(join(here, name), 'utf8'));

/**
 * Known names keep their codes, so glyphs already in use do not move. With a known at 0xe901 and b
 * new, b gets 0xe902.
 */
function assignCodes(names, known) {
  const taken = new Set(Object.values(known));
  let next = FIRST_CODE;
  const nextFree = () => {
    while (taken.has(next)) next += 1;
    return next++;
  };
  return Object.fromEntries(names.map(name => [name, known[name] ?? nextFree()]));
}

const sources = readJson('sources.json');
const codes = assignCodes(Object.keys(sources), readJson('glyphCodes.json'));
const work = mkdtempSync(join(tmpdir(), 'icon-font-'));

try {
  execFileSync('npm', ['install', '--prefix', work, '--ignore-scripts', ...TOOLS], { stdio: 'inherit' });
  // Resolves the package from the temporary folder, not from this script's location; index.js is
  // just an anchor and need not exist.
  const { default: svgtofont } = await import(
    pathToFileURL(createRequire(join(work, 'index.js')).resolve('svgtofont')).href
  );

  mkdirSync(join(work, 'svg'));
  for (const [name, source] of Object.entries(sources)) {
    // Sources under drawings/ are kept beside this script; others come from the installed icon
    // package.
    const folder = source.startsWith('drawings/')
      ? here
      : join(work, 'node_modules/@material-design-icons/svg');
    copyFileSync(join(folder, `${source}.svg`), join(work, 'svg', `${name}.svg`));
  }

  await svgtofont({
    src: join(work, 'svg'),
    dist: join(work, 'out'),
    fontName: 'icomoon',
    css: false,
    log: false,
    excludeFormat: ['eot', 'woff', 'woff2', 'svg', 'symbol.svg'],
    // The character comes from the table by name, so file order does not matter.
    getIconUnicode: name => [String.fromCodePoint(codes[name]), codes[name] + 1],
    svgicons2svgfont: { fontHeight: 1024, descent: 64, normalize: true },
  });

  copyFileSync(join(work, 'out/icomoon.ttf'), join(here, '../../../assets/fonts/icomoon.ttf'));
  // Written last, so a failed build leaves the old codes in place.
  writeFileSync(join(here, 'glyphCodes.json'), `${JSON.stringify(codes, null, 2)}\n`);
} finally {
  // Runs after a failure too, so no temporary folder stays behind.
  rmSync(work, { recursive: true });
}
