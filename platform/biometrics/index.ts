export { biometrics } from './biometrics';
export type * from './types';
