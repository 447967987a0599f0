import type { PinFlow } from '@velmora/ui-components/lockScreen';

// What the PIN pad is opened for: the parameter `flow` of its routes. The pad has these three too, but its code must
// not come with the start.
export const CREATE: PinFlow = 'CREATE';
export const ENTRY: PinFlow = 'ENTRY';
export const CHANGE: PinFlow = 'CHANGE';
