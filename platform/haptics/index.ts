export { haptics } from './haptics';
export type * from './types';
