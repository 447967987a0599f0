// Plain data, which the gateway's stand-in for the associate portal shows too.
export { getCultureMockJson } from './culture';
export { getHistoryMockJson } from './history';
export type { HistoryBlock, Section } from './types';
