import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import type { BiometryType } from '@velmora/platform/biometrics';
import { getDefaultDeviceBiometric } from './deviceBiometrics';

export interface BiometricsState {
  /** Absent until the sensor is tested; "skipped" when the person declined to set it up; null without one. */
  readonly biometricType?: BiometryType | 'skipped' | null;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly biometrics?: BiometricsState;
  }
}

export const { types: BiometricTypes, creators: BiometricActionCreators } = defineActions('core/biometric/', {
  promptBiometric: noFields,
  biometricPromptSuccess: noFields,
  skipBiometricSetup: noFields,
  setBiometricType: (biometricType: BiometricsState['biometricType']) => ({ biometricType }),
});

const INITIAL_STATE: BiometricsState = {};

export const biometricsReducer = (
  state = INITIAL_STATE,
  action: ActionOf<typeof BiometricActionCreators>,
): BiometricsState =>
  action.type === BiometricTypes.SET_BIOMETRIC_TYPE ? { biometricType: action.biometricType } : state;

export const getBiometricType = (state: GlobalState) => state.biometrics?.biometricType;
export const getHasSkipped = (state: GlobalState) => getBiometricType(state) === 'skipped';

export function getBiometricButtonType(state: GlobalState) {
  const type = getBiometricType(state);
  return type === 'skipped' || type === 'Biometrics' ? getDefaultDeviceBiometric() : type;
}

// "Biometrics" has neither a picture nor a name of its own to show.
export const getBiometricModalType = (state: GlobalState) =>
  getBiometricButtonType(state) ?? getDefaultDeviceBiometric();
