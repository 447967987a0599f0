/*
 * Points the service clients at the internal or the external gateway and holds back loading until
 * they have their addresses. onNetworkChange sets up the clients and then announces the URLs, and
 * waitForNetworkReady waits for such an announcement. Without a connection, or when it is lost
 * during a roster fetch, the roster and the groups are marked as failed instead. A retry by the
 * user starts the whole data set-up again.
 */
import { put, select, take, takeLatest } from '@velmora/global-store/effects';
import { KVNetworkActionCreators, KVNetworkSelectors } from '@velmora/network';
import { AzureServiceApi } from '../services/blobService';
import { Config } from '../services/config';
import { MervaneServiceApi } from '../services/directoryService';
import { GroupServiceApi } from '../services/groupService';
import { PresenceServiceApi } from '../services/presenceService';
import { NetworkTypeEnum } from '../shared/constants';
import { logger } from '../shared/reporting';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { getConsumerId } from '../state/coreState';
import { GroupsActions } from '../state/groups';
import { NetworkActions, NetworkSelectors, NetworkTypes } from '../state/network';
import { SpeechActions } from '../state/speech';

export function* onNetworkChange({ networkType }: { readonly networkType: string }) {
  // Any type other than internal gets the external addresses.
  const isInternal = networkType === NetworkTypeEnum.internal;
  const gateway = isInternal ? Config.internalUrl : Config.externalUrl;
  const groupsUrl = gateway + Config.groupPath;
  const presenceUrl = gateway + Config.presencePath;
  const azureUrl = gateway + Config.azurePath;
  // Mervane has hosts of its own; the other three services share the gateway and differ only in
  // their path.
  const mervaneUrl =
    (isInternal ? Config.mervaneInternalUrl : Config.mervaneExternalUrl) + Config.mervanePath;

  const consumerId = yield* select(getConsumerId);
  // All clients are set up before the first URL is announced, because that announcement can wake
  // waitForNetworkReady and the requests behind it.
  GroupServiceApi.initClient(groupsUrl, consumerId);
  MervaneServiceApi.initClient(mervaneUrl, consumerId);
  PresenceServiceApi.initClient(presenceUrl, consumerId);
  AzureServiceApi.initClient(azureUrl, consumerId);

  yield* put(NetworkActions.updateNetworkType(networkType));
  yield* put(NetworkActions.updateGroupsUrl(groupsUrl));
  yield* put(NetworkActions.updateMervaneUrl(mervaneUrl));
  yield* put(NetworkActions.updatePresenceUrl(presenceUrl));
  yield* put(NetworkActions.updateAzureUrl(azureUrl));
}

function* failLoads() {
  yield* put(AssociateActions.associateListFailure('Network failure'));
  yield* put(GroupsActions.pttGroupsFailure('Network failure'));
}

export function* waitForNetworkReady() {
  // Offline, it fails at once: no URL may be announced for a long time.
  if (!(yield* select(KVNetworkSelectors.getIsConnected))) return yield* failLoads();
  const { getIsGroupsApiReady, getIsMervaneApiReady, getIsAzureApiReady } = NetworkSelectors;
  const needed = [getIsGroupsApiReady, getIsMervaneApiReady, getIsAzureApiReady];
  // Must come before the take, which sees only later actions and would miss URLs that were
  // announced earlier.
  if (yield* select(state => needed.every(isReady => isReady(state)))) return;
  const { UPDATE_GROUPS_URL, UPDATE_PRESENCE_URL, UPDATE_MERVANE_URL, UPDATE_AZURE_URL } = NetworkTypes;
  yield* take([UPDATE_GROUPS_URL, UPDATE_PRESENCE_URL, UPDATE_MERVANE_URL, UPDATE_AZURE_URL]);
}

function* onNetworkStateChange({ state }: ReturnType<typeof KVNetworkActionCreators.networkStateChanged>) {
  // A connection of type "none" counts as lost even if it is reported as connected.
  const isLost = !state.isConnected || state.type === 'none';
  // A roster that is already loaded is left alone.
  if (isLost && (yield* select(AssociateSelectors.isFetchingAssociateList))) yield* failLoads();
}

function* onNetworkRetry() {
  logger.info('Network fail retry triggered by the user');
  yield* put(SpeechActions.initDataSetup());
}

export const networkWatchers = () => [
  takeLatest(NetworkActions.waitForNetworkReady, waitForNetworkReady),
  takeLatest(NetworkActions.networkRetry, onNetworkRetry),
  takeLatest(KVNetworkActionCreators.networkStateChanged, onNetworkStateChange),
];
