/*
 * Reads user, device, version and network details from the global state, with empty text where a
 * value is missing. Most of these selectors build a new object on each call, so their results
 * cannot be compared by reference.
 */
import { type GlobalState, getDeviceInfo, getUser } from '@velmora/global-store';
import { KVNetworkSelectors } from '@velmora/network';

const PACKAGE_NAME = '@korvani/manager-approvals-miniapp';

/**
 * Only the first entry counts, both for the app's version and for the mini app's.
 */
const getApp = (state: GlobalState) => state.versions.data?.[0];

/** What the service is told of the user, the device and the app. */
export const GlobalSelectors = {
  getUser,
  getAuth: (state: GlobalState) => state.auth.data,
  getVelmoraVersion: (state: GlobalState) => ({ velmoraVersion: getApp(state)?.version ?? '' }),

  getMiniAppVersion: (state: GlobalState) => ({
    miniAppVersion:
      getApp(state)?.data.find(({ packageName }) => packageName === PACKAGE_NAME)?.version ?? '',
  }),

  getDeviceInfo(state: GlobalState) {
    const { brand = '', deviceId = '', os = '' } = getDeviceInfo(state) ?? {};
    return { brand, deviceId, os };
  },

  getNetwork: (state: GlobalState) => ({ networkType: KVNetworkSelectors.getNetworkType(state) ?? '' }),
};
