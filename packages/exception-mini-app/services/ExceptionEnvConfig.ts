/*
 * Gathers the addresses and identifiers that the exception requests use, with internal and
 * external forms of the work and print addresses.
 */
import { address, env, isProduction, setting } from '@velmora/env';

/**
 * The external work and print addresses both extend this path, so a change here moves both of
 * them.
 */
const external_ivx_gateway = `${env.externalBffUrl}/api-proxy/service/ivx/cloud-ivx-gateway/v1`;

export const ExceptionEnvConfig = {
  internal_url: `${address('exceptionWorkHost', '/internal')}/exceptionwork/api/v1`,
  external_ivx_gateway,
  external_url: `${external_ivx_gateway}/exceptions/exceptionwork/api/v1`,
  app_metric_url: '/appUsageMetrics',
  internal_printBaseUrl: `${address('inventoryGateway', '/internal/inventory')}/print`,
  external_printBaseUrl: `${external_ivx_gateway}/print`,
  CONSUMER_ID: setting(
    'exceptionConsumerId',
    isProduction() ? '2f4b6d8f-0b2d-4f2c-b6e8-d0a2c4e6a8c0' : 'd5b7f9d1-b3f5-4e0a-94c6-a8e0c2a4c6e8',
  ),
  appId: setting('exceptionAppId', 'com.korvani.vantra'),
  trainingPage: address('vantraTrainingPage', '/training/player?videoId=vantra'),
};
