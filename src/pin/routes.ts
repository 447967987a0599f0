import { rootScreen } from '../navigation/rootScreen';

export const createPinScreen = rootScreen(
  'Core.CreatePINScreen',
  async () => (await import('./CreatePinScreen')).CreatePinScreen,
);
/** Also mounted as "Core.PinAccessModal", over the screen of someone who was idle. */
export const pinAccessScreen = rootScreen(
  'PinAccessScreen',
  async () => (await import('./PinAccess')).PinAccess,
);
