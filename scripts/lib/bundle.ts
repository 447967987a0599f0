import { resolve } from 'node:path';
import { deferSharedCode } from './sharedCode';
import { type Environment, runQuietly } from './tools';

export const WEB_FOLDER = 'dist/web';
export const KIT_FOLDER = 'dist/kit';

/** Builds the app, or with `VELMORA_ENTRY` something else on the same stack, for the browser. */
export async function exportWeb(folder: string, environment: Environment = {}) {
  await runQuietly('expo', ['export', '--platform', 'web', '--output-dir', folder], {
    EXPO_UNSTABLE_LIVE_BINDINGS: '0',
    ...environment,
  });
  await deferSharedCode(folder);
}

export const exportKit = (folder: string) => exportWeb(folder, { VELMORA_ENTRY: 'kit/index.tsx' });

export const PHONES_FOLDER = 'dist/phones';

const HERMES = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** Builds the app as a phone's build does, for phones/ to run. The phones' own engine must take it, too. */
export async function exportPhones(folder: string) {
  const compiler = `node_modules/hermes-compiler/hermesc/${HERMES[process.platform as keyof typeof HERMES]}`;
  for (const system of ['android', 'ios']) {
    const bundle = `${folder}/${system}.js`;
    const readable = ['--dev', 'false', '--minify', 'false', '--sourcemap-output', `${bundle}.map`];
    await runQuietly('expo', ['export:embed', '--platform', system, '--bundle-output', bundle, ...readable]);
    await runQuietly(resolve(compiler), ['-O0', '-w', '-emit-binary', '-out', `${bundle}.hbc`, bundle]);
  }
}
