export { incomingLinks } from './incomingLinks';
export type * from './types';
