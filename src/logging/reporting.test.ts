/*
 * Checks which user, connection and log level go out with log records and telemetry events. The
 * tests dispatch to the real store, then `reported` makes one record and one event and reads both
 * back from `fakeDevice`. Store and logger are shared, so each test first brings about the state
 * it needs.
 */
import { env } from '@velmora/env';
import { appConfigActions, reducerManager, ssoActions } from '@velmora/global-store';
import { DefaultLogger, SESSION_ID } from '@velmora/logger';
import { encryptUserId } from '@velmora/logger/pseudonyms';
import { KVNetwork } from '@velmora/network';
import { telemetry } from '@velmora/platform/telemetry';
import { aUser, fakeDevice } from '@velmora/platform/testing';
import { initAnalytics } from '../analytics';
import { initLogger } from '.';

const support = aUser({ userId: 'sortiz', siteId: '9000', title: 'Support' });

/** What goes out with the next log record and the next event. */
function reported() {
  // An error gets out even at the level 'error', which one of the tests sets.
  DefaultLogger.error('Something happened');
  telemetry.logEvent('test', 'something_happened');
  return { log: fakeDevice.logs.at(-1)?.userInfo, event: fakeDevice.telemetry.at(-1) };
}

/**
 * A timer runs after the promise callbacks already queued, so sagas waiting on settled promises
 * have moved on by then.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 0));

/** Somebody has had the device before, so the cipher is loaded and every change applies at once. */
beforeAll(async () => {
  // The slice is fixed: it holds the support user even while nobody is impersonated, and the first
  // test still expects `impersonating` to be 'false'.
  reducerManager.addReducer(
    'impersonation',
    (state = { impersonator: support, impersonatee: null }) => state,
  );
  KVNetwork.initialize(env.internalUrl);
  initLogger();
  initAnalytics();
  ssoActions.signInSuccess(aUser({ userId: 'former' }));
  await settle();
});

test('an associate is reported under a pseudonym', () => {
  ssoActions.signInSuccess(aUser({ userId: 'ana', siteId: '0100', countryCode: 'NOT_FOUND' }));

  const userId = encryptUserId('ana', '0100');
  expect(reported()).toMatchObject({
    log: { userId, storeNumber: '100', country: 'US', impersonating: 'false', pelkoProfileId: 'unset' },
    event: {
      userId,
      userProperties: { site: '0100', countryCode: 'US', jobCode: '', sessionId: SESSION_ID },
    },
  });
  // The quotes restrict the search to a whole value, since these three letters could well occur
  // inside another word.
  expect(JSON.stringify(reported())).not.toContain('"ana"');
});

test('a candidate needs no store to be reported', () => {
  // There is no site here, so the store number falls back to '0'.
  ssoActions.signInSuccess({ userType: 'PRE_HIRE', emailId: 'casey@mail.example' });

  expect(reported().log).toMatchObject({ domain: 'candidate', storeNumber: '0' });
});

test('during an impersonation the support user answers for what happens', () => {
  ssoActions.startImpersonation(aUser({ userId: 'ana' }));

  // The expected pseudonym is made from the support user's id and site, not from those of `ana`.
  const userId = encryptUserId('sortiz', '9000');
  expect(reported()).toMatchObject({
    log: { userId, impersonating: 'true' },
    event: { userId, userProperties: { title: 'Support' } },
  });
});

test('the remote log level applies as soon as it arrives', () => {
  ssoActions.signInSuccess(aUser());
  appConfigActions.appConfigFetchSuccess({ core: { logLevel: 'error' } });
  // A warning lies below the level 'error'. The check needs `logs` to be empty when the test
  // starts.
  DefaultLogger.warn('Too little to send');
  expect(fakeDevice.logs).toEqual([]);

  // In capitals this is no value of `ELevel`, so the level falls back to that of the environment,
  // here 'debug'.
  appConfigActions.appConfigBackgroundRefresh({ core: { logLevel: 'ERROR' } });
  expect(reported().log?.appConfigLogLevel).toBe('debug');
});

test('the log speaks only of the present connection', async () => {
  // Wifi comes first, so that there is a strength for the cellular connection to remove.
  fakeDevice.connect('wifi');
  fakeDevice.connect('cellular');
  await settle();

  const { log } = reported();
  expect(log).toMatchObject({
    connectionType: 'cellular',
    cellularGeneration: '4g',
    networkType: 'External',
  });
  // The key itself must be gone: one that is present with the value undefined would fail here.
  expect(log).not.toHaveProperty('wifiStrength');
  telemetry.logCrashEvent('test', 'crashed');
  expect(fakeDevice.telemetry.at(-1)?.crashAttributes).toMatchObject({ isInternetReachable: 'true' });
});
