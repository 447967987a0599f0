export type * from './types';
export { Video } from './Video';
