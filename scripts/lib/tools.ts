import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { delimiter, resolve } from 'node:path';

export type Environment = Readonly<Record<string, string | undefined>>;

/** Runs one of the project's tools, or a program of the machine, and fails when it does. */
export async function run(command: string, args: readonly string[], environment: Environment = {}) {
  const child = spawn(command, args, {
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: {
      ...process.env,
      PATH: resolve('node_modules/.bin') + delimiter + process.env.PATH,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      ...environment,
    },
  });
  const [status] = await once(child, 'exit');
  if (status !== 0) throw new Error(`${command} ${args.join(' ')} ended with ${status}`);
}
