/*
 * Drives the data saver sagas and changeDataSaver through the global store and a fake device. A
 * test typically signs someone in, changes the connection or the choice, and then compares the
 * pair that saver() reads: whether the saver is on and whether the app may go online.
 */
import { appConfigActions, getStore, ssoActions } from '@velmora/global-store';
import { KVNetwork } from '@velmora/network';
import { storage } from '@velmora/platform/storage';
import { aUser, fakeDevice } from '@velmora/platform/testing';
import { getCellularSaverOptValue, getConnectivity } from '..';
import { changeDataSaver } from './dataSaver';

const ana = aUser({ userId: 'ana' });
const ben = aUser({ userId: 'ben' });

/**
 * Promise callbacks that are already queued run before a zero timeout, so the sagas get past their
 * storage reads before the state is looked at.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 0));

async function saver() {
  await settle();
  const state = getStore().getState();
  return { on: getCellularSaverOptValue(state), online: getConnectivity(state) };
}

beforeAll(() => KVNetwork.initialize('https://store.example'));
// The store outlives a single test. Signing out puts it back to saver off and online, and the
// remote switch is on unless a test replaces the configuration.
beforeEach(() => {
  appConfigActions.appConfigFetchSuccess({ settings: { enableDataSaver: true } });
  ssoActions.signOutSuccess();
});
afterEach(() => jest.restoreAllMocks());

// With the saver on, only wifi counts, so 'true' on cellular gives offline. With nothing stored,
// cellular is enough, while none and unknown are not. The row with 'any text' shows that the
// stored value need not be 'true' to count as on.
test.each([
  ['true', 'wifi', true],
  ['true', 'cellular', false],
  ['any text', 'cellular', false],
  [undefined, 'cellular', true],
  [undefined, 'none', false],
  [undefined, 'unknown', false],
] as const)('with the stored choice %s on %s, the app may go online: %s', async (stored, type, online) => {
  if (stored) fakeDevice.storage.set('ana_data_saver', stored);
  ssoActions.signInSuccess(ana);

  fakeDevice.connect(type);

  expect(await saver()).toEqual({ on: !!stored, online });
});

test('without the remote switch, losing the network changes nothing', async () => {
  appConfigActions.appConfigFetchSuccess({});
  ssoActions.signInSuccess(ana);

  fakeDevice.connect('none');

  expect(await saver()).toEqual({ on: false, online: true });
});

test('the app comes back online although the remote configuration was lost in between', async () => {
  ssoActions.signInSuccess(ana);
  fakeDevice.connect('none');
  expect(await saver()).toEqual({ on: false, online: false });
  appConfigActions.appConfigFetchError(new Error('offline'));

  fakeDevice.connect('wifi');

  expect(await saver()).toEqual({ on: false, online: true });
});

test('the choice goes with its owner and comes back with her', async () => {
  ssoActions.signInSuccess(ana);
  fakeDevice.connect('cellular');
  await settle();
  getStore().dispatch(changeDataSaver(true));
  expect(await saver()).toEqual({ on: true, online: false });

  ssoActions.signOutSuccess();
  expect(await saver()).toEqual({ on: false, online: true });

  // No network report follows this sign-in: the last one, cellular, is judged again with her
  // stored choice.
  ssoActions.signInSuccess(ana);
  expect(await saver()).toEqual({ on: true, online: false });

  // Nothing is stored for ben, so the same cellular report now allows the network.
  ssoActions.startImpersonation(ben);
  expect(await saver()).toEqual({ on: false, online: true });
});

test.each([true, false])(
  'a choice (%s) that a full device cannot keep outlasts a change of network',
  async on => {
    // Storage starts with the opposite of the choice under test, so falling back to the stored
    // value would show up as a wrong result.
    if (!on) fakeDevice.storage.set('chloe_data_saver', 'true');
    ssoActions.signInSuccess(aUser({ userId: 'chloe' }));
    fakeDevice.connect('wifi');
    await settle();
    fakeDevice.storageSpace = 0;
    getStore().dispatch(changeDataSaver(on));
    await settle();

    fakeDevice.connect('cellular');

    expect(await saver()).toEqual({ on, online: !on });
  },
);

test('a choice that is read only after the sign-out is dropped', async () => {
  const answers: ((stored: string) => void)[] = [];
  // Reads stay pending until the test answers them, which lets the sign-out come first.
  jest.spyOn(storage, 'getItem').mockImplementation(() => new Promise(answer => answers.push(answer)));
  ssoActions.signInSuccess(ana);
  fakeDevice.connect('cellular');
  await settle();

  ssoActions.signOutSuccess();
  for (const answer of answers) answer('true');

  // Without a read under way, the last expectation would hold for no reason.
  expect(answers).not.toHaveLength(0);
  expect(await saver()).toEqual({ on: false, online: true });
});
