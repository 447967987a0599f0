/*
 * Asks the phone's sensor through Expo and words its failures differently for iOS and for other
 * systems. Availability is settled in steps: hardware, then enrolment, then on iOS the kind of
 * sensor.
 */
import * as Sensor from 'expo-local-authentication';
import { Platform } from 'react-native';
import type { Biometrics, BiometryType } from './types';

const isIos = Platform.OS === 'ios';

const NO_SENSOR = isIos ? 'Biometry is not available: Code=-6' : 'BIOMETRIC_ERROR_NO_HARDWARE';
const NOBODY_ENROLLED = isIos ? 'No identities are enrolled: Code=-7' : 'BIOMETRIC_ERROR_NONE_ENROLLED';

async function sensorKind(): Promise<BiometryType> {
  if (!isIos) return 'Biometrics';
  const kinds = await Sensor.supportedAuthenticationTypesAsync();
  // Face recognition wins if both kinds are reported; anything else on iOS, even an empty list,
  // gives TouchID.
  return kinds.includes(Sensor.AuthenticationType.FACIAL_RECOGNITION) ? 'FaceID' : 'TouchID';
}

export const biometrics: Biometrics = {
  async isSensorAvailable() {
    // Hardware is checked first, so a device without a sensor reports that and not a missing
    // enrolment.
    if (!(await Sensor.hasHardwareAsync())) return { available: false, error: NO_SENSOR };
    if (!(await Sensor.isEnrolledAsync())) return { available: false, error: NOBODY_ENROLLED };
    return { available: true, biometryType: await sensorKind() };
  },

  // Everyone in the store may know a shared handheld's own passcode: it must not stand in for a finger.
  simplePrompt: texts =>
    Sensor.authenticateAsync({ ...texts, disableDeviceFallback: true, fallbackLabel: '' }),
};
