import { env, setSharedConfig } from '@velmora/env';
import { type GlobalState, reducerManager } from '@velmora/global-store';
import { KVNetwork } from '@velmora/network';

const { consumerId, externalBffUrl, internalBffUrl, bffService, rbacAppId } = env;
const published = { env: env.env, externalBffUrl, internalBffUrl, bffService, rbacAppId };

const initialState: NonNullable<GlobalState['envConfig']> = { ...published, consumerId };

const envReducer = (state = initialState) => state;

/** Publishes the environment: to the packages as shared configuration, to screens and workflows as a slice. */
export function initEnv() {
  setSharedConfig({ ...published, appConsumerId: consumerId });
  reducerManager.addReducer('envConfig', envReducer);
}

export function initNetwork() {
  KVNetwork.initialize(env.internalUrl);
}
