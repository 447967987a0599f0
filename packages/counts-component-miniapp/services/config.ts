/*
 * Maps each environment to the addresses of the counts service and to the names the gateway uses
 * for it. `httpClient.ts` picks one entry and builds its base URL and headers from it.
 */
import { env, setting } from '@velmora/env';

export const Environment = { local: 'local', dev: 'dev', stage: 'stage', prod: 'prod' } as const;

export interface ServiceConfig {
  readonly countsOrchUrlPath: string;
  readonly internalUrl: string;
  readonly externalUrl: string;
  /**
   * Optional, like the next field, because the local entry goes round the gateway and has neither.
   */
  readonly serviceName?: string;
  readonly serviceRegistryEnvironment?: string;
}

/**
 * Only the registry environment differs between the gateway entries; dev and stage both use
 * `stg:1.0.0`.
 */
const behindGateway = (serviceRegistryEnvironment: string): ServiceConfig => ({
  countsOrchUrlPath: 'api-proxy/service/counts/orchestrator/v1',
  internalUrl: env.internalBffUrl,
  externalUrl: env.externalBffUrl,
  serviceName: 'COUNTS-ORCHESTRATOR',
  serviceRegistryEnvironment,
});

const OWN_MACHINE = setting('countsLocalServer', 'http://localhost:8080');

/** Where the counts service is, and how the gateway knows it. */
export const Config = {
  [Environment.local]: { countsOrchUrlPath: '', internalUrl: OWN_MACHINE, externalUrl: OWN_MACHINE },
  [Environment.dev]: behindGateway('stg:1.0.0'),
  [Environment.stage]: behindGateway('stg:1.0.0'),
  [Environment.prod]: behindGateway('prod:1.0.0'),
} satisfies Record<string, ServiceConfig>;
