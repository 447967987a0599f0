export { ageOf } from './ageOf';
export { entriesThatFit } from './entriesThatFit';
export { storage } from './storage';
export { parseStored, storedJson } from './storedJson';
export type * from './types';
