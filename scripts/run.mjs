// The one script in plain JavaScript: it runs on a fresh clone, installs what is missing, and hands over.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Velmora needs Node 20.19 or later; this is ${process.version}.`);
  process.exit(1);
}

function runOrExit(command, args, options) {
  const { status } = spawnSync(command, args, { stdio: 'inherit', ...options });
  if (status !== 0) process.exit(status ?? 1);
}

const STAMP = 'node_modules/.installed-from';
const INSTALLER = '.cache/installing';
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
const isInstalled = () => existsSync(STAMP) && readFileSync(STAMP, 'utf8') === wanted;

/** Two installs at once, as from `npm start` and `npm test` in two terminals, would ruin each other. */
function takeTurn() {
  mkdirSync('.cache', { recursive: true });
  try {
    writeFileSync(INSTALLER, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
  }
  try {
    process.kill(Number(readFileSync(INSTALLER, 'utf8')), 0);
  } catch {
    rmSync(INSTALLER, { force: true }); // Its holder has gone.
  }
  return false;
}

while (!isInstalled()) {
  if (!takeTurn()) {
    await setTimeout(1000);
    continue;
  }
  console.log('Installing the libraries…');
  runOrExit('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'], {
    shell: process.platform === 'win32',
  });
  writeFileSync(STAMP, wanted);
  rmSync(INSTALLER);
}

const [command, ...args] = process.argv.slice(2);
runOrExit(process.execPath, ['--import', 'tsx', `scripts/${command}.ts`, ...args]);
