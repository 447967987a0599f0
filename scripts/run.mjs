// The one script in plain JavaScript: it runs on a fresh clone, installs what is missing, and hands over.
import { spawnSync } from 'node:child_process';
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

const INSTALLER = '.cache/installing';
const packagesIn = lockFile =>
  existsSync(lockFile) ? JSON.parse(readFileSync(lockFile, 'utf8')).packages : {};

/** Whether the libraries are the wanted ones, whoever installed them: npm notes what it has put there. */
function isInstalled() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, integrity, optional }]) =>
      path === '' ||
      (installed[path]
        ? installed[path].version === version && installed[path].integrity === integrity
        : optional), // Such as the programs for other systems
  );
}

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
  rmSync(INSTALLER);
  break;
}

const [command, ...args] = process.argv.slice(2);
runOrExit(process.execPath, ['--import', 'tsx', `scripts/${command}.ts`, ...args]);
