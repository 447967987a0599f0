import type { GlobalState } from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType } from '@velmora/network';

/** Outside the store network the device is taken to be a person's own, with a camera and no scanner. */
export const getIsByod = (state: GlobalState) =>
  KVNetworkSelectors.getNetworkType(state) === NetworkType.external;
