import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './tools';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const USUAL_PLACES = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

export function findChromium(): string | undefined {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => NAMES.map(name => join(folder, name)));
  return process.env.CHROMIUM_PATH || [...onPath, ...USUAL_PLACES].find(existsSync);
}

/** Finds a Chromium. As root on Debian it installs one when there is none. */
export async function requireChromium(): Promise<string> {
  if (!findChromium() && process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    await run('apt-get', ['update']);
    await run('apt-get', ['install', '--yes', '--no-install-recommends', 'chromium'], {
      DEBIAN_FRONTEND: 'noninteractive',
    });
  }
  const found = findChromium();
  if (found) return found;
  throw new Error(
    'No Chromium found. Install Chromium or Chrome (Debian: sudo apt-get install chromium), or set CHROMIUM_PATH to one.',
  );
}
