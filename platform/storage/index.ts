export { ageOf } from './ageOf';
export { bestEffortStorage } from './bestEffortStorage';
export { entriesThatFit } from './entriesThatFit';
export { storage } from './storage';
export { parseStored, storedJson } from './storedJson';
export type * from './types';
