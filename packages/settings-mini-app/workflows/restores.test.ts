/*
 * Checks how stored sound and language choices are put back into the store, by writing raw strings
 * to the fake device and reading the state and the reported events afterwards.
 */
import { getStore } from '@velmora/global-store';
import { fakeDevice } from '@velmora/platform/testing';
import { getLanguage } from '@velmora/texts';
import { checkLocale } from '..';
import { getHapticsOn, timeClockHapticsChanged } from '../state/timeclock';
import { checkHaptics } from './haptics';

const reported = () => fakeDevice.telemetry.map(({ name }) => name);

test.each([
  ['true', true, []],
  ['1', false, []],
  ['"true"', false, []],
  ['yes', false, ['haptic_init_failed']],
])('the stored sound switch %s starts as %s', async (stored, on, events) => {
  // The state starts as off, so only the first row shows a restored value; 'yes' is the one text
  // that makes the read itself fail and be reported.
  getStore().dispatch(timeClockHapticsChanged(false));
  fakeDevice.storage.set('settings/hepticsState', stored);

  await checkHaptics();

  expect(getHapticsOn(getStore().getState())).toBe(on);
  expect(reported()).toEqual(events);
});

test("only a whole language record is restored, and it does not overrule the shell's language", async () => {
  // The first record lacks its languageCode and is passed over silently, the second cannot be
  // parsed and is reported, hence one event for two records.
  for (const stored of ['{"language":"es-MX"}', '{broken']) {
    fakeDevice.storage.set('settings/selectedLocale', stored);
    await checkLocale();
  }
  expect(getStore().getState().locale.data).toBeNull();
  expect(reported()).toEqual(['language_init_failed']);

  fakeDevice.storage.set('settings/selectedLocale', '{"language":"es-MX","languageCode":102}');
  await checkLocale();

  expect(getStore().getState().locale.data).toEqual({ language: 'es-MX', languageCode: 102 });
  expect(getLanguage()).toBe('en-US');
});
