/*
 * Checks how the network slice follows the connection and how a probe of an inside address tells
 * the store Wi-Fi from others. The fake device changes the connection, the fake server answers the
 * probe.
 */
import { getStore } from '@velmora/global-store';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { KVNetwork } from '.';

const PROBE = 'https://inside.example';

const network = () => getStore().getState().network;

async function connect(type: 'wifi' | 'cellular' | 'none') {
  fakeDevice.connect(type);
  // Lets the promises that are already settled run on before the test looks at the state.
  await new Promise(resolve => setTimeout(resolve, 0));
}

beforeAll(() => {
  KVNetwork.initialize(PROBE);
  // Must change nothing: the tests expect a single request, and to the first address.
  KVNetwork.initialize('https://second.example');
});

test('the store Wi-Fi is found with one quick request that carries no token', async () => {
  fakeServer.answer(PROBE, {});
  await connect('wifi');

  expect(network()).toEqual({ isConnected: true, connectionType: 'wifi', networkType: 'Internal' });
  expect(fakeServer.requests()).toMatchObject([{ url: PROBE, timeout: 1000 }]);
  expect(fakeServer.requests()[0]?.headers).not.toHaveProperty('authorization');
});

test.each([404, 500, 'timeout', 'unreachable'] as const)(
  'another Wi-Fi whose probe ends with %s is outside',
  async failure => {
    fakeServer.answer(PROBE, {});
    // Starts from "Internal", so that "External" can only come from the failed probe.
    await connect('wifi');
    fakeServer.fail(PROBE, failure);
    await connect('wifi');

    expect(network()?.networkType).toBe('External');
  },
);

test('going offline keeps the network type', async () => {
  fakeServer.answer(PROBE, {});
  await connect('wifi');
  await connect('none');

  expect(network()).toEqual({ isConnected: false, connectionType: 'none', networkType: 'Internal' });
});

test('the late answer of the network just left is not believed', async () => {
  const answers: ((body: object) => void)[] = [];
  // Keeps the probe open until the test itself resolves it.
  fakeServer.answer(PROBE, () => new Promise(resolve => answers.push(resolve)));
  await connect('wifi');
  fakeServer.fail(PROBE, 'unreachable');
  await connect('cellular');

  answers[0]?.({});
  await new Promise(resolve => setTimeout(resolve, 0));

  // Without a held probe the optional call above would do nothing, and the test would prove
  // nothing.
  expect(answers).toHaveLength(1);
  expect(network()?.networkType).toBe('External');
});
