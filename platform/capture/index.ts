export { capture } from './capture';
export type * from './types';
