import { type StdioOptions, spawn } from 'node:child_process';
import { once } from 'node:events';
import { delimiter, resolve } from 'node:path';

export type Environment = Readonly<Record<string, string | undefined>>;

function start(command: string, args: readonly string[], environment: Environment, stdio: StdioOptions) {
  const child = spawn(command, args, {
    stdio,
    shell: process.platform === 'win32',
    env: {
      ...process.env,
      PATH: resolve('node_modules/.bin') + delimiter + process.env.PATH,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      ...environment,
    },
  });
  const ended = once(child, 'close').then(([status]) => {
    if (status !== 0) throw new Error(`${command} ${args.join(' ')} ended with ${status}`);
  });
  return { child, ended };
}

/** Runs one of the project's tools, or a program of the machine, and fails when it does. */
export const run = (command: string, args: readonly string[], environment: Environment = {}) =>
  start(command, args, environment, 'inherit').ended;

/** As `run`, but what it prints is shown only when it fails. Its warnings are shown in any case. */
export async function runQuietly(command: string, args: readonly string[], environment: Environment = {}) {
  const { child, ended } = start(command, args, environment, ['ignore', 'pipe', 'pipe']);
  const printed: Buffer[] = [];
  const warnings: Buffer[] = [];
  child.stdout?.on('data', piece => printed.push(piece));
  child.stderr?.on('data', piece => {
    printed.push(piece);
    warnings.push(piece);
  });
  await ended.catch(error => {
    console.error(Buffer.concat(printed).toString());
    throw error;
  });
  process.stderr.write(Buffer.concat(warnings));
}
