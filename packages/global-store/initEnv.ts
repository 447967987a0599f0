import { env, setSharedConfig } from '@velmora/env';
import type { GlobalState } from './state/types';
import { reducerManager } from './store';

const { consumerId, externalBffUrl, internalBffUrl, bffService, rbacAppId } = env;
const published = { env: env.env, externalBffUrl, internalBffUrl, bffService, rbacAppId };

export const initialState: NonNullable<GlobalState['envConfig']> = { ...published, consumerId };

export const envReducer = (state = initialState) => state;

/** Publishes the environment, once: to the packages as shared configuration, to screens and workflows as a slice. */
export function initEnv() {
  setSharedConfig({ ...published, appConsumerId: consumerId });
  reducerManager.addReducer('envConfig', envReducer);
}
