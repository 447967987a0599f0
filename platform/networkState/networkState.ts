import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import type { NetworkState, NetworkStateSource } from './types';

// Left alone, the library would probe a host outside the company.
NetInfo.configure({ reachabilityShouldRun: () => false });

const toState = ({ type, isConnected, isInternetReachable, details }: NetInfoState): NetworkState => ({
  type,
  isConnected,
  // Only Android knows it without a probe. On iOS the library then says no, where the truth is unknown.
  isInternetReachable: Platform.OS === 'ios' && isConnected ? null : isInternetReachable,
  details: details as NetworkState['details'],
});

export const networkState: NetworkStateSource = {
  fetch: async () => toState(await NetInfo.fetch()),
  addEventListener: listener => NetInfo.addEventListener(state => listener(toState(state))),
};
