export { ageOf } from './ageOf';
export { storage } from './storage';
export { parseStored, storedJson } from './storedJson';
export type * from './types';
