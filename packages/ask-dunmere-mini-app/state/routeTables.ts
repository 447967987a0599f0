/*
 * Builds the addresses of the services, once for the external and once for the internal network.
 * Both tables come from the same function and so have the same keys and paths; only the hosts in
 * front differ.
 */
import { address } from '@velmora/env';

const ASSISTANT = '/api-proxy/service/velmora';
const MAPS = '/api-proxy/service/Store-Services/Instore-Maps/v1/instore-maps/v1';

/** Every environment takes its maps from production, so that host is a setting of its own. */
export const hosts = {
  zelqExternal: address('externalGateway') + ASSISTANT,
  zelqInternal: address('internalGateway', '/internal') + ASSISTANT,
  mapsExternal: address('storeMapsExternalGateway') + MAPS,
  mapsInternal: address('storeMapsInternalGateway', '/internal') + MAPS,
};

/**
 * `base` gets a path for each service, while `storeMap` is taken as a complete address. With
 * `isTeflon` the scan address ends in `/zelq-scan/v0/scan`, otherwise in `/zelq-scan/v1/scan`.
 */
const createRouteConfig = (base: string, storeMap: string, isTeflon: boolean) => ({
  'assistant/converse': `${base}/zelq-multi-instance/v1/assistant/converse`,
  'assistant/stream': `${base}/zelq-multi-instance/v1/assistant/stream`,
  'assistant/stt-credentials': `${base}/zelq-multi-instance/v1/assistant/stt-credentials`,
  feedback: `${base}/zelq-feedback/v1/feedback`,
  feedbackWithImage: `${base}/zelq-feedback/v1/feedbackWithImage`,
  'tavfold/print': `${base}/zelq-tavfold/v1/tavfold/print`,
  'tavfold/printers': `${base}/zelq-tavfold/v1/tavfold/printers`,
  'item/nearby': `${base}/zelq-item-info/v1/item/nearby`,
  'item-lookup': `${base}/zelq-item-info/v1/item-lookup`,
  scan: `${base}/zelq-scan/v${isTeflon ? 0 : 1}/scan`,
  schedule: `${base}/zelq-schedule/v1/`,
  'stores/nearby': `${base}/zelq-storeinfo/v1/stores/nearby`,
  welcome: `${base}/zelq-welcome/v1/welcome`,
  storeMap,
});

/**
 * Derived from the function, so a route added there becomes a required key of the table and a
 * valid `RouteKey` without further edits.
 */
export type RouteConfig = Readonly<ReturnType<typeof createRouteConfig>>;
export type RouteKey = keyof RouteConfig;

export const createExternalRouteConfig = (given: typeof hosts, isTeflon = false) =>
  createRouteConfig(given.zelqExternal, given.mapsExternal, isTeflon);

export const createInternalRouteConfig = (given: typeof hosts, isTeflon = false) =>
  createRouteConfig(given.zelqInternal, given.mapsInternal, isTeflon);
