import { env, forEnvironment } from '@velmora/env';
import { getStore } from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType, serviceClient } from '@velmora/network';
import type { HttpHeaders } from '@velmora/platform/http';

const COUNTS_ORCH_URL_PATH = 'api-proxy/service/counts/orchestrator/v1';

const serviceRegistryEnvironment = forEnvironment({
  dev: 'stg:1.0.0',
  stage: 'stg:1.0.0',
  prod: 'prod:1.0.0',
});

const determineBaseUrl = (networkType: NetworkType | null) =>
  `${networkType === NetworkType.internal ? env.internalBffUrl : env.externalBffUrl}/${COUNTS_ORCH_URL_PATH}`;

let deviceHeaders: HttpHeaders = {};

// The package loads long after the network type was announced, so the type is read at each request.
export const httpClient = serviceClient('counts-component-miniApp-httpClient', () => ({
  baseURL: determineBaseUrl(KVNetworkSelectors.getNetworkType(getStore().getState())),
  timeout: 10_000,
  headers: {
    'kv_consumer.id': env.consumerId,
    'KV_SVC.ENV': serviceRegistryEnvironment,
    'KV_SVC.NAME': 'COUNTS-ORCHESTRATOR',
    ...deviceHeaders,
  },
}));

export interface DeviceFacts {
  readonly networkType: NetworkType | null;
  readonly deviceId: string;
  readonly brand: string;
  readonly os: string;
  readonly velmoraVersion: string;
  readonly miniAppVersion: string;
}

/** Tells the service from which device a count comes. */
export function setDataHubHeaders(device: DeviceFacts) {
  const isExternal = device.networkType === NetworkType.external;
  deviceHeaders = {
    velmora: isExternal ? 1 : 0,
    deviceModel: `${device.brand} ${device.deviceId}`,
    devicePlatform: device.os,
    isEnterpriseDevice: isExternal ? 0 : 1,
    sourceAppVersion: device.velmoraVersion,
    value: device.miniAppVersion,
  };
}
