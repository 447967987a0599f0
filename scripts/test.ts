import { exportKit, exportPhones, exportWeb, KIT_FOLDER, PHONES_FOLDER, WEB_FOLDER } from './lib/bundle';
import { requireChromium } from './lib/chromium';
import { run } from './lib/tools';

const checks: Readonly<Record<string, () => Promise<unknown>>> = {
  types: () => run('tsc', []),
  lint: () => run('biome', ['check', '--error-on-warnings']),
  async unit() {
    // This file starts the whole app, and so fills the compile cache: on a fresh clone that takes minutes.
    await run('jest', ['--testTimeout=600000', '--forceExit', 'src/main/main.test.tsx']);
    await run('jest', []);
  },
  async phones() {
    await exportPhones(PHONES_FOLDER);
    await run('playwright', ['test', '--config', 'phones']);
  },
  // The journeys' build is the fourth, "dev".
  async environments() {
    for (const name of ['teflon', 'beta', 'prod'])
      await exportWeb(`dist/${name}`, { EXPO_PUBLIC_ENVIRONMENT: name });
  },
  async journeys() {
    await requireChromium();
    await exportWeb(WEB_FOLDER);
    await exportKit(KIT_FOLDER);
    await run('playwright', ['test']);
  },
};

// `npm test -- types lint` runs only those.
const asked = process.argv.slice(2);
const failed: string[] = [];

for (const name of asked.length > 0 ? asked : Object.keys(checks)) {
  console.log(`\n=== ${name}`);
  try {
    const check = checks[name];
    if (!check) throw new Error(`There is no such check. Choose from: ${Object.keys(checks).join(', ')}`);
    await check();
  } catch (error) {
    console.error(String(error));
    failed.push(name);
  }
}

console.log(failed.length > 0 ? `\nFailed: ${failed.join(', ')}` : '\nEvery check passed.');
process.exitCode = failed.length > 0 ? 1 : 0;
