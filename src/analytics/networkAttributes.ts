import type { NetworkState } from '@velmora/platform/networkState';

/** A connection as logs and crash reports describe it. */
export const getNetworkAttributes = ({ type, isConnected, details }: NetworkState) => ({
  connectionType: type,
  isConnected: String(isConnected),
  ...(type === 'wifi' && { wifiStrength: String(details?.strength) }),
  ...(type === 'cellular' && { cellularGeneration: String(details?.cellularGeneration) }),
});
