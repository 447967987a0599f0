/*
 * Describes, for each environment, where the service is reached and what it is called in the
 * registry. The base URL and the request headers are built from the chosen entry.
 */
import { env, setting } from '@velmora/env';
import { MANAGER_APPROVALS_ORCH_URL_PATH } from '../constants';

export const Environment = { local: 'local', dev: 'dev', stage: 'stage', prod: 'prod' } as const;

export interface ServiceConfig {
  /**
   * Joined to the host with a slash, so it should not begin with one.
   */
  readonly managerApprovalsOrchUrlPath: string;
  readonly internalUrl: string;
  readonly externalUrl: string;
  readonly serviceName?: string;
  readonly serviceRegistryEnvironment?: string;
  /** How the role-permission service knows the module. */
  readonly rbacAppId?: string;
}

/**
 * The gateway environments differ only in these two values, and the rest is the same for all of
 * them.
 */
const behindGateway = (serviceRegistryEnvironment: string, rbacAppId: string): ServiceConfig => ({
  managerApprovalsOrchUrlPath: MANAGER_APPROVALS_ORCH_URL_PATH,
  internalUrl: env.internalBffUrl,
  externalUrl: env.externalBffUrl,
  serviceName: 'MANAGER-APPROVALS-ORCHESTRATOR',
  serviceRegistryEnvironment,
  rbacAppId,
});

/**
 * Stands for both networks, so the network type makes no difference on a local setup.
 */
const OWN_MACHINE = setting('approvalsLocalServer', 'http://localhost:8080');
/**
 * One object serves dev and stage, so a change here reaches both.
 */
const STAGING = behindGateway('stg:1.0.0', '6d8b0f2d-4b6f-4a4e-87a9-e1c3a5e7c9e1');

/** Where the approvals service is, and how the gateway knows it. */
export const Config = {
  [Environment.local]: {
    managerApprovalsOrchUrlPath: '',
    internalUrl: OWN_MACHINE,
    externalUrl: OWN_MACHINE,
  },
  [Environment.dev]: STAGING,
  [Environment.stage]: STAGING,
  [Environment.prod]: behindGateway('prod:1.0.0', 'a0c2e4a6-c8e0-4b6a-a9c1-b3d5f7b9d1f3'),
} satisfies Record<string, ServiceConfig>;
