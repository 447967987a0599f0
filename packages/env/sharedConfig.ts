/*
 * Keeps one config in a module variable, which the setter fills once and the getter reads.
 */
import type { EnvironmentName } from '@velmora/platform/settings';

export interface SharedConfig {
  readonly env: EnvironmentName;
  readonly appConsumerId: string;
  readonly externalBffUrl: string;
  readonly internalBffUrl: string;
  readonly bffService: string;
  readonly rbacAppId: string;
}

let sharedConfig: SharedConfig | undefined;

export function setSharedConfig(config: SharedConfig) {
  // A second call throws, even with an equal config, so the first one stays.
  if (sharedConfig) throw new Error('config can only be set once');
  sharedConfig = config;
}

/** Nothing until the start-up has published the environment. */
export const getSharedConfig = () => sharedConfig;
