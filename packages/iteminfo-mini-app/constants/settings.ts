import { address, setting } from '@velmora/env';

export const SHOPPING_SITE_URL = setting('shoppingSite', 'https://www.korvani.example');

export const SECTION_WORK_APP_ID = setting('sectionWorkAppId', 'com.korvani.velmora.iteminfo');

export const RBAC_APP_ID_PROD = '3b5d7f9b-1d3f-4d0e-9cf5-a7c9e1a3c5e7';

/** A build is made for one environment, so it knows one address for each network. */
export const DISCOVERY_HOSTS = {
  byod: `${address('externalGateway')}/api-proxy/service/ivx/cloud-ivx-gateway/v1`,
  internal: address('itemServicesGateway', '/internal/item-services'),
};

const TEST_CONSUMER_ID = 'd5b7f9d1-b3f5-4e0a-94c6-a8e0c2a4c6e8';

const byodConfig = (consumerId: string) => ({
  consumerId: setting('itemInfoConsumerId', consumerId),
  correlationId: 'request-id-1',
  version: '1',
});

/** How the mini app names itself to the gateway outside the store network. */
export const BYOD_ENV_CONFIGS = {
  prod: byodConfig('2f4b6d8f-0b2d-4f2c-b6e8-d0a2c4e6a8c0'),
  stage: byodConfig(TEST_CONSUMER_ID),
  dev: byodConfig(TEST_CONSUMER_ID),
};
