import { readFileSync } from 'node:fs';
import { join } from 'node:path';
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

/** Where the app for this system lies in an export. */
export function findPhoneBundle(system: 'android' | 'ios', folder = PHONES_FOLDER): string {
  const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
  return join(folder, fileMetadata[system].bundle);
}

/** Exports readable bundles with source maps, which phones/ runs. The phones' own engine must take them too. */
export async function exportPhones(folder: string) {
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const readable = ['--no-bytecode', '--no-minify', '--source-maps'];
  await runQuietly('expo', ['export', ...platforms, ...readable, '--output-dir', folder]);
  const compiler = join(
    'node_modules/hermes-compiler/hermesc',
    HERMES[process.platform as keyof typeof HERMES],
  );
  for (const system of ['android', 'ios'] as const) {
    const bundle = findPhoneBundle(system, folder);
    await runQuietly(compiler, ['-O0', '-w', '-emit-binary', '-out', `${bundle}.hbc`, bundle]);
  }
}
