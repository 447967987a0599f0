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

export const exportPhones = (folder: string) =>
  runQuietly('expo', ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', folder]);
