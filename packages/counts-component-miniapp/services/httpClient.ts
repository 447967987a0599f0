/*
 * Sets up the HTTP client for the counts service. The environment's entry is chosen once, on
 * loading, while the address and headers are put together in a callback from the current store
 * state and the latest device facts. `setDataHubHeaders` supplies those facts through a variable
 * of this module.
 */
import { env, forEnvironment } from '@velmora/env';
import { type GlobalState, getStore } from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType, serviceClient } from '@velmora/network';
import type { HttpHeaders } from '@velmora/platform/http';
import { Config, type ServiceConfig } from './config';

const config = forEnvironment<ServiceConfig>(Config);

/**
 * Only the internal type leads to the internal address; an unknown network (`null`) takes the
 * external one.
 */
const determineBaseUrl = (
  { internalUrl, externalUrl, countsOrchUrlPath }: ServiceConfig,
  networkType: NetworkType | null,
) => `${networkType === NetworkType.internal ? internalUrl : externalUrl}/${countsOrchUrlPath}`;

export const getBaseUrl = (state: GlobalState) =>
  determineBaseUrl(config, KVNetworkSelectors.getNetworkType(state));

/**
 * Empty until `setDataHubHeaders` runs; requests before that carry only the gateway headers.
 */
let deviceHeaders: HttpHeaders = {};

// The package loads long after the network type was announced, so the type is read at each request.
export const httpClient = serviceClient('counts-component-miniApp-httpClient', () => ({
  baseURL: getBaseUrl(getStore().getState()),
  timeout: 10_000,
  headers: {
    'kv_consumer.id': env.consumerId,
    'KV_SVC.ENV': config.serviceRegistryEnvironment,
    'KV_SVC.NAME': config.serviceName,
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
  // Replaces the whole object, so nothing from an earlier device or network type is left behind.
  deviceHeaders = {
    velmora: isExternal ? 1 : 0,
    deviceModel: `${device.brand} ${device.deviceId}`,
    devicePlatform: device.os,
    isEnterpriseDevice: isExternal ? 0 : 1,
    sourceAppVersion: device.velmoraVersion,
    value: device.miniAppVersion,
  };
}
