/*
 * Checks, through the real default client and a fake server, that requests are held back only
 * while the data saver is offered and the network is disallowed. Both tests share one store and
 * one saga, so each sets the offer and the permission itself.
 */
import { appConfigActions, getStore } from '@velmora/global-store';
import { defaultHttpClient } from '@velmora/platform/http';
import { fakeServer } from '@velmora/platform/testing';
import { setConnectivity } from '@velmora/settings-mini-app';
import { initCellularDataSaverSaga } from '.';

const offerDataSaver = (enableDataSaver: boolean) =>
  appConfigActions.appConfigBackgroundRefresh({ settings: { enableDataSaver } });

const allowNetwork = (allowed: boolean) => getStore().dispatch(setConnectivity(allowed));

/**
 * A cancelled request rejects, which is swallowed here: the verdict comes from what reached the
 * server since the reset.
 */
async function requestsGoOut() {
  fakeServer.reset();
  await defaultHttpClient.get('https://gateway.example').catch(() => {});
  return fakeServer.requests().length > 0;
}

beforeAll(initCellularDataSaverSaga);

test('requests stop while the data saver forbids them, and go again', async () => {
  offerDataSaver(true);
  allowNetwork(false);
  expect(await requestsGoOut()).toBe(false);

  allowNetwork(true);
  expect(await requestsGoOut()).toBe(true);
});

test('withdrawing the feature does not leave the app cut off', async () => {
  offerDataSaver(true);
  allowNetwork(false);
  offerDataSaver(false);
  expect(await requestsGoOut()).toBe(true);

  // With the feature withdrawn, even a new refusal must resume requests rather than cancel them.
  allowNetwork(false);
  expect(await requestsGoOut()).toBe(true);
});
