/*
 * Declares the route of the biometric modal, whose component is loaded through a dynamic import.
 */
import { rootScreen } from '../navigation/rootScreen';

export const biometricModal = rootScreen(
  'Core.BiometricModal',
  async () => (await import('./BiometricModal')).BiometricModal,
);
