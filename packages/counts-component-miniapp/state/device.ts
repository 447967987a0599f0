/*
 * Gathers device, network and version facts from the global store into one record. Absent device
 * and version values become an empty string, while the network type passes through as its selector
 * gives it.
 */
import type { GlobalState } from '@velmora/global-store';
import { KVNetworkSelectors } from '@velmora/network';
import type { DeviceFacts } from '../services/httpClient';

const PACKAGE_NAME = '@korvani/counts-component-miniapp';

export function getDeviceInfo(state: GlobalState): DeviceFacts {
  const { brand = '', deviceId = '', os = '' } = state.deviceInfo.data ?? {};
  const app = state.versions.data?.[0];
  return {
    brand,
    deviceId,
    os,
    networkType: KVNetworkSelectors.getNetworkType(state),
    velmoraVersion: app?.version ?? '',
    miniAppVersion: app?.data.find(({ packageName }) => packageName === PACKAGE_NAME)?.version ?? '',
  };
}
