import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Library, NativeModule } from './types';

const ASKED_FOR =
  /(?:\brequire(?:Optional)?NativeModule|\bTurboModuleRegistry\.get\w*)\s*(?:<[^()]*>)?\(\s*['"](\w+)['"]|\bNativeModules\.(\w+)/g;

/**
 * For a library whose native side is written in a way that is not understood here: the modules that its JavaScript asks
 * for, which take every call. One library must not stop all walks.
 */
export async function leaveUnchecked({ name, path }: Library, problem: unknown) {
  console.warn(`The calls of ${name} to its native side are not checked: ${problem}`);
  const files = await readdir(path, { recursive: true });
  const sources = files.filter(file => /\.[jt]sx?$/.test(file) && !/(^|\/)node_modules\//.test(file));
  const texts = await Promise.all(sources.map(file => readFile(join(path, file), 'utf8')));
  const names = texts.flatMap(text =>
    Array.from(text.matchAll(ASKED_FOR), ([, asked, read]) => asked ?? read),
  );
  const offer: NativeModule = { methods: {}, values: new Set(), isUnchecked: true };
  return names.flatMap(module => (module ? [[module, offer] as const] : []));
}
