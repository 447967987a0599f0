// The check itself: what goes wrong in the app must end a walk, and say what and where.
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
