// Plain data, which the gateway's stand-in for the associate portal shows too.
export { getCultureTexts } from './culture';
export { getHistoryTexts } from './history';
export type { HistoryBlock, Section } from './types';
