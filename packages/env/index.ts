export { address, type EnvironmentName, setting } from '@velmora/platform/settings';
export { type EnvironmentRecord, env } from './environmentRecord';
export { forEnvironment, isProduction } from './forEnvironment';
export { getSharedConfig, type SharedConfig, setSharedConfig } from './sharedConfig';
