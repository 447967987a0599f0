import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join, posix } from 'node:path';

const SHARED_SCRIPT = /<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/;

// A bundled module ends with its own number and the numbers of those it imports, as a list or as a record.
const MODULE_END = /\},(\d+),(\[[\d,nul]*\]|\{"0":.*\})\);$/gm;

function readModules(code: string) {
  const ends = [...code.matchAll(MODULE_END)];
  return {
    defined: new Set(ends.map(([, id]) => Number(id))),
    imported: ends.flatMap(([, , imports]) => Object.values<unknown>(JSON.parse(imports ?? '[]'))),
    complete: ends.length === code.match(/^__d\(/gm)?.length,
  };
}

/**
 * The bundler puts whatever two late parts share into a file that the page loads at the start: the kits, dates,
 * every mini app's state. This takes that file out of the start; platform/lateCode loads it when it is needed.
 */
export async function deferSharedCode(folder: string) {
  const pageFile = join(folder, 'index.html');
  const page = await readFile(pageFile, 'utf8');
  const [script, src] = SHARED_SCRIPT.exec(page) ?? [];
  if (!script || !src) return;

  const modulesOf = async (path: string) => readModules(await readFile(join(folder, path), 'utf8'));
  const shared = await modulesOf(src);
  if (!shared.complete) throw new Error(`The bundler writes its modules in a new way: see ${src}`);

  const notNeededBy: string[] = [];
  for (const name of await readdir(join(folder, posix.dirname(src)))) {
    const path = posix.join(posix.dirname(src), name);
    if (!name.endsWith('.js')) continue;
    const { imported, complete } = await modulesOf(path);
    if (complete && !imported.some(id => shared.defined.has(Number(id)))) notNeededBy.push(path);
  }

  const note = `<template id="shared-code" data-src="${src}" data-not-needed-by="${notNeededBy.join(' ')}"></template>`;
  await writeFile(pageFile, page.replace(script, note));
}
