export { NetworkType } from '@velmora/network';

/** Where a fetch stands. */
export const Status = { idle: 'idle', loading: 'loading', succeeded: 'succeeded', failed: 'failed' } as const;
export type Status = (typeof Status)[keyof typeof Status];

/** "local" has its figures from a mock server on the device itself. */
export const Environment = { dev: 'dev', stage: 'stage', prod: 'prod', local: 'local' } as const;
