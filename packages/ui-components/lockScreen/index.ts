export { CHANGE, CREATE, ENTRY } from './constants';
export { LockScreen } from './LockScreen';
export type { BiometricKind, LockScreenProps, PinCreateError, PinFlow } from './types';
