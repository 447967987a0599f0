export { telemetry } from './telemetry';
export type * from './types';
