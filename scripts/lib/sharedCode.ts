import { createHash } from 'node:crypto';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join, posix } from 'node:path';

const SHARED_SCRIPT = /<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/;

// A bundled module ends with its own number and the numbers of those it imports, as a list or as a record.
const MODULE_END = /\},(\d+),(\[[\d,nul]*\]|\{"0":.*\})\);$/m;

/** Up to this size a part gets a copy of just the shared modules that it needs; beyond it, all of them. */
const LARGEST_EXCERPT = 25_000;

type Modules = ReadonlyMap<number, { readonly code: string; readonly imports: readonly unknown[] }>;

function readModules(script: string): Modules {
  const modules = script.split(/^(?=__d\()/m).filter(code => code.startsWith('__d('));
  return new Map(
    modules.map(code => {
      const [, id, imports] = MODULE_END.exec(code) ?? [];
      if (!imports) throw new Error(`The bundler writes its modules in a new way: ${code.slice(-200)}`);
      return [Number(id), { code: code.trimEnd(), imports: Object.values(JSON.parse(imports)) }];
    }),
  );
}

/** The code of the shared modules that a part imports, directly or through each other. */
function excerptFor(part: Modules, shared: Modules) {
  const needed = new Set(part.values());
  for (const { imports } of needed) {
    for (const id of imports) {
      const module = typeof id === 'number' && shared.get(id);
      if (module) needed.add(module);
    }
  }
  return [...needed]
    .slice(part.size)
    .map(({ code }) => code)
    .join('\n');
}

/**
 * The bundler puts whatever two late parts share into one file that the page loads at the start: the kits, dates,
 * every mini app's state. This takes that file out of the start, and notes in the page what each part needs of it,
 * for platform/lateCode to load.
 */
export async function deferSharedCode(folder: string) {
  const read = (path: string) => readFile(join(folder, path), 'utf8');
  const page = await read('index.html');
  const [script, whole] = SHARED_SCRIPT.exec(page) ?? [];
  if (!script || !whole) return;

  const scripts = posix.dirname(whole);
  const shared = readModules(await read(whole));
  const excerpts: Record<string, string | null> = {};

  for (const name of await readdir(join(folder, scripts))) {
    const part = posix.join(scripts, name);
    if (!name.endsWith('.js') || page.includes(part)) continue;
    const excerpt = excerptFor(readModules(await read(part)), shared);
    if (excerpt.length > LARGEST_EXCERPT) continue;
    const file = posix.join(scripts, `shared-${createHash('md5').update(excerpt).digest('hex')}.js`);
    if (excerpt) await writeFile(join(folder, file), excerpt);
    excerpts[part] = excerpt ? file : null;
  }

  const note = `<script type="application/json" id="shared-code">${JSON.stringify({ whole, excerpts })}</script>`;
  await writeFile(join(folder, 'index.html'), page.replace(script, note));
}
