import { env } from '@velmora/env';
import {
  type GlobalState,
  getDeviceType,
  getOriginalSite,
  getOriginalUserEmployeeType,
  getSiteConfigData,
  waitForUser,
} from '@velmora/global-store';
import { call, delay, race, select } from '@velmora/global-store/effects';
import { device } from '@velmora/platform/device';
import { getOwnStoreNumber, waitForOwnStore } from './ownStore';

// The sign-in waits for the configuration, and a store request that is parked for want of a session never times out.
const LONGEST_STORE_WAIT_MS = 10_000;

function* readOwnStore() {
  if (!(yield* select(getOwnStoreNumber))) return null;
  const { tooLate } = yield* race({ store: call(waitForOwnStore), tooLate: delay(LONGEST_STORE_WAIT_MS) });
  return tooLate ? null : yield* select(getSiteConfigData);
}

/** What the configuration is chosen by, as far as that is known without the store's record. */
export const getPersonalParams = (state: GlobalState) => ({
  payType: getOriginalUserEmployeeType(state),
  siteId: String(getOriginalSite(state) ?? ''),
  deviceType: getDeviceType(state),
});

/** What the remote configuration is chosen by. The scope goes as deep as the store is known: "prod/US/1", "prod". */
export function* getAppConfigScope() {
  yield* call(waitForUser);
  const store = yield* call(readOwnStore);
  const levels = store?.country ? [store.country, store.division?.code] : [];
  return {
    appId: device.bundleId,
    scope: [env.deployment, ...levels].filter(level => level !== undefined).join('/'),
    params: {
      state: store?.location?.address?.state,
      appVersion: device.appVersion,
      appBuildNumber: device.buildNumber,
      os: device.os,
      osVersion: device.osVersion,
      model: device.model,
      ...(yield* select(getPersonalParams)),
    },
  };
}
