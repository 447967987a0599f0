export { sound } from './sound';
export type * from './types';
