import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState, NetworkStateSource } from './types';

// Left alone, the library would probe a host outside the company.
NetInfo.configure({ reachabilityShouldRun: () => false });

const toState = ({ type, isConnected, isInternetReachable, details }: NetInfoState): NetworkState => ({
  type,
  isConnected,
  isInternetReachable,
  details: details as NetworkState['details'],
});

export const networkState: NetworkStateSource = {
  fetch: async () => toState(await NetInfo.fetch()),
  addEventListener: listener => NetInfo.addEventListener(state => listener(toState(state))),
};
