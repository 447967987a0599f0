/*
 * Runs the biometric side of a PIN prompt: it checks the sensor, records its kind in the store,
 * shows the system prompt and announces a success. If the sensor is unavailable for a reason that
 * the settings can change, it opens the modal and waits until that has gone. The "skipped" it then
 * records stops the automatic prompt, while an explicit PROMPT_BIOMETRIC still tries again.
 */
import { addReducerIfAbsent, getBiometricsEnabled } from '@velmora/global-store';
import { call, put, select, take, takeLatest } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { biometrics } from '@velmora/platform/biometrics';
import { telemetry } from '@velmora/platform/telemetry';
import { openScreen } from '../navigation/showScreen';
import { t } from '../texts';
import {
  BiometricActionCreators,
  BiometricTypes,
  biometricsReducer,
  getBiometricType,
  getHasSkipped,
} from './biometricsState';
import { BIOMETRICS_LOG_KEY, getShouldPromptOnCheckError } from './deviceBiometrics';
import { biometricModal } from './routes';

const { biometricPromptSuccess, setBiometricType } = BiometricActionCreators;

function* hanldeBiometricsUnavailable(error?: string) {
  telemetry.logEvent(BIOMETRICS_LOG_KEY, 'unavailable');
  logger.info('Biometric sensor unavailable', { message: error });
  // On iOS "Error Code=-6" goes on to the modal, while "Code=-7" or a missing message stores null
  // and ends here.
  if (!getShouldPromptOnCheckError(error)) return yield* put(setBiometricType(null));
  yield* call(openScreen, biometricModal);
  // The modal dispatches this as it unmounts. If the workflow is cancelled during the wait,
  // "skipped" is not recorded.
  yield* take(BiometricTypes.SKIP_BIOMETRIC_SETUP);
  yield* put(setBiometricType('skipped'));
}

function* checkBiometricsAvailable() {
  try {
    const { available, biometryType, error } = yield* call(() => biometrics.isSensorAvailable());
    if (available) {
      // Stored before the prompt, because handleBiometricPrompt reads the kind back for its
      // telemetry.
      yield* put(setBiometricType(biometryType));
      telemetry.logEvent(BIOMETRICS_LOG_KEY, 'available', { biometric: biometryType });
    } else {
      yield* call(hanldeBiometricsUnavailable, error);
    }
    return available;
  } catch (error) {
    logger.error('Error checking biometric sensor', { message: errorMessage(error) });
    // A check that throws counts as no sensor, but leaves the recorded kind as it was.
    return false;
  }
}

function* handleBiometricPrompt() {
  const biometric = yield* select(getBiometricType);
  try {
    const { success } = yield* call(() =>
      biometrics.simplePrompt({
        promptMessage: t('biometric.promptMessage'),
        cancelLabel: t('biometric.cancel'),
      }),
    );
    if (!success) return telemetry.logEvent(BIOMETRICS_LOG_KEY, 'entered_error', { biometric });
    // Recorded first: the success ends the PIN prompt, and this workflow with it.
    telemetry.logEvent('pin_access', 'pin_entered_successful', { pin_access_method: 'biometric', biometric });
    yield* put(biometricPromptSuccess());
  } catch (error) {
    logger.error('Error prompting biometric', { message: errorMessage(error), biometric });
  }
}

function* promptBiometric() {
  if (yield* call(checkBiometricsAvailable)) yield* call(handleBiometricPrompt);
}

export function* handleBiometricSetup() {
  if ((yield* select(getBiometricsEnabled)) && !(yield* select(getHasSkipped))) yield* call(promptBiometric);
}

/** Runs for as long as a PIN prompt is open: an answer that comes later must not unlock the next one. */
export function* biometricSagas() {
  // This forks, so requests are heard while the setup below is still waiting, and the saga stays
  // alive after the setup has ended.
  yield* takeLatest(BiometricTypes.PROMPT_BIOMETRIC, promptBiometric);
  yield* call(handleBiometricSetup);
}

export const initBiometrics = () => addReducerIfAbsent('biometrics', biometricsReducer);
