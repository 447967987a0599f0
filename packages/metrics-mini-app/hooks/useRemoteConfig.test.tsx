/*
 * Tests how remote values are read, through the hook inside a store provider and through the plain
 * service function. The first test goes from the state before activation to the one after it, the
 * second reads the defaults that come with the package.
 */
import { act, renderHook } from '@testing-library/react-native';
import { reducerManager, StoreProvider } from '@velmora/global-store';
import { setDefaults } from '@velmora/platform/remoteConfig';
import { fakeDevice } from '@velmora/platform/testing';
import { startMiniApp } from '@velmora/ui-components/testing';
import type { PropsWithChildren } from 'react';
import { getRemoteConfigValue, initKvConfig } from '../services/remoteValues';
import { useRemoteConfig } from './useRemoteConfig';

const errors = () => fakeDevice.logs.filter(({ level }) => level === 'error').map(({ message }) => message);

test('a remote value is read in each form, once the values are activated', async () => {
  const store = await startMiniApp();
  await setDefaults('Metrics', { ranges: { sales: 'wtd' }, limit: 5, title: 'Plenty' });
  const wrapper = ({ children }: PropsWithChildren) => (
    <StoreProvider store={store}>{children}</StoreProvider>
  );
  // Returns the live result object and not its value, so that "current" below shows what the hook
  // gives after the activation.
  const read = (key: string) => renderHook(() => useRemoteConfig(key), { wrapper }).result;
  const [ranges, limit, title] = [read('ranges'), read('limit'), read('title')];
  expect([ranges.current.asJson(), limit.current.asNumber()]).toEqual([undefined, undefined]);

  // A new reducer alone rerenders nothing: the action after it makes the store compute the
  // activated state and notify the hooks.
  reducerManager.addReducer('kvConfig' as never, () => ({ kvConfigActivated: true }) as never);
  act(() => void store.dispatch({ type: 'activated' }));

  expect([ranges.current.asJson(), limit.current.asNumber()]).toEqual([{ sales: 'wtd' }, 5]);
  expect([title.current.asString(), title.current.asJson()]).toEqual(['Plenty', 'Plenty']);
  // Only the title is no JSON. Reading it with asJson logs once and gives back the raw text.
  expect(errors()).toEqual(['Failure on parsing valueString as JSON in useRemoteConfig']);
});

test('without an answer the package has its own defaults', async () => {
  await initKvConfig();

  expect([getRemoteConfigValue('salesCardEnabled'), getRemoteConfigValue('unknown')]).toEqual([false, '']);
  expect(errors()).toEqual(['Failure parsing remote config value']);
});
