export { hardwareBack } from './hardwareBack';
export type * from './types';
