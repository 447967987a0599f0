/*
 * Assembles one read-only record of the build's environment when the module loads. Values that
 * differ by tier come from a small table, and the rest from named settings and addresses. Nothing
 * is worked out again later, so every reader sees the same values.
 */
import { address, type EnvironmentName, environment, setting } from '@velmora/platform/settings';
import { forEnvironment } from './forEnvironment';

export interface EnvironmentRecord {
  readonly env: EnvironmentName;
  readonly deployment: string;
  readonly consumerId: string;
  readonly pingFedEnv: 'DEV' | 'CERT' | 'PROD';
  readonly redirectUri: string;
  readonly pelkoOptions: {
    readonly appUUID: string;
    readonly consumerId: string;
    readonly environment: 'DEV' | 'STAGE' | 'PROD';
  };
  readonly splunk: { readonly url: string; readonly index: string; readonly format: 'json' };
  readonly logLevel: 'debug' | 'info' | 'warn' | 'error';
  readonly internalUrl: string;
  readonly internalBffUrl: string;
  readonly externalBffUrl: string;
  readonly bffService: string;
  readonly rbacAppId: string;
}

const TEST_CONSUMER_ID = '3a7f5c1e-8b2d-4e6a-9c0f-5d4b3a2e1f60';

/**
 * The services name their tiers differently: for stage, pingFedEnv is 'CERT' while push is
 * 'STAGE', and the log level is 'info'. The push value is not a field of the record; it ends up as
 * pelkoOptions.environment.
 */
const tier = forEnvironment<
  Pick<EnvironmentRecord, 'consumerId' | 'pingFedEnv' | 'logLevel'> & { push: 'DEV' | 'STAGE' | 'PROD' }
>({
  dev: { consumerId: TEST_CONSUMER_ID, pingFedEnv: 'DEV', push: 'DEV', logLevel: 'debug' },
  stage: { consumerId: TEST_CONSUMER_ID, pingFedEnv: 'CERT', push: 'STAGE', logLevel: 'info' },
  prod: {
    consumerId: '9c4e1a7b-3f2d-4b8e-a5c6-7d1e2f3a4b5c',
    pingFedEnv: 'PROD',
    push: 'PROD',
    logLevel: 'error',
  },
});

/**
 * Read once and used twice, so the record's own id and the one in pelkoOptions cannot differ.
 */
const consumerId = setting('consumerId', tier.consumerId);
/**
 * Serves both internalUrl and internalBffUrl, which therefore hold the same address.
 */
const internalBffUrl = address('internalGateway', '/internal');

/** The names, ids and addresses of the environment that this build was made for. */
export const env: EnvironmentRecord = {
  env: environment,
  deployment: environment,
  consumerId,
  pingFedEnv: tier.pingFedEnv,
  redirectUri: `${setting('urlScheme', 'velmora')}://SSOLogin`,
  pelkoOptions: {
    appUUID: setting('pushAppId', '5b8d2e4f-6a1c-4d3e-9f7a-2b4c6d8e0f1a'),
    consumerId,
    environment: tier.push,
  },
  splunk: { url: `${address('logCollector')}/analytics/velmora`, index: 'velmora', format: 'json' },
  logLevel: tier.logLevel,
  internalUrl: internalBffUrl,
  internalBffUrl,
  externalBffUrl: address('externalGateway'),
  bffService: '/api-proxy/service/store/systems-bff/v1',
  rbacAppId: setting('rbacAppId', 'e2f4a6b8-c0d2-4e6f-8a1b-3c5d7e9f1a2b'),
};
