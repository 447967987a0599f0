// The check itself: what goes wrong in the app must end a walk, and say what and where.
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Engine } from './native/Engine';
import { Guard } from './native/Guard';
import { readTurboModules } from './offers/turboModules';
import { expect, test } from './support';

const faults = {
  'expo.modules.ExpoHaptics.tapAsync("soft")': 'ExpoHaptics.tapAsync does not exist',
  'expo.modules.ExpoAudio.setAudioModeAsync({ interruptionMode: "loud" })':
    'ExpoAudio.setAudioModeAsync got a "mode" that has a field "interruptionMode" that is "loud", not one of',
  'expo.modules.ExpoSecureStore.deleteValueWithKeyAsync("pin")': 'got 1 arguments, but takes (key, options)',
  'nativeModuleProxy.Vibration.vibrate("long")':
    'Vibration.vibrate got a "pattern" that is a string, not a number',
  'setTimeout(() => { throw new Error("Thrown") })': 'Error: Thrown',
  'Promise.reject(new Error("Rejected"))': 'Error: Rejected',
  'console.error("Told")': 'console.error: Told',
};

test('whatever goes wrong ends a walk', async ({ phone }) => {
  await phone.sees('Hello Associates!');
  for (const [code, message] of Object.entries(faults)) {
    phone.run(code);
    await expect(phone.sees('What never comes'), code).rejects.toThrow(message);
  }
});

test('a library whose native side cannot be read is named, and left unchecked', async () => {
  const path = await mkdtemp(join(tmpdir(), 'library-'));
  await writeFile(join(path, 'package.json'), '{}');
  await writeFile(join(path, 'index.js'), "export default TurboModuleRegistry.getEnforcing('Odd');");
  const warn = console.warn;
  const warnings: string[] = [];
  console.warn = (text: string) => warnings.push(text);

  const offers = await readTurboModules([{ name: 'odd', path }], 'android');
  console.warn = warn;
  const module = new Guard(new Engine(Date.now), {}).equip(
    { moduleName: 'Odd' },
    'Odd',
    offers.get('Odd') as never,
  );

  expect(warnings).toEqual([expect.stringContaining('odd')]);
  expect(await (module as never as { anything(): unknown }).anything()).toBeNull();
  await rm(path, { recursive: true });
});
