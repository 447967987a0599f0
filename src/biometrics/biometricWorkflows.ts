import {
  ActionTypes,
  addReducerIfAbsent,
  addSagas,
  createRestartableSaga,
  getBiometricsEnabled,
} from '@velmora/global-store';
import { call, put, race, select, take, takeLatest } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { biometrics } from '@velmora/platform/biometrics';
import { telemetry } from '@velmora/platform/telemetry';
import { openScreen } from '../navigation/showScreen';
import { logPinEvent } from '../pin/logPinEvent';
import { PinAccessTypes } from '../pin/pinActions';
import { t } from '../texts';
import {
  BiometricActionCreators,
  BiometricTypes,
  biometricsReducer,
  getBiometricType,
  getHasSkipped,
} from './biometricsState';
import { BIOMETRICS_LOG_KEY, getShouldPromptOnCheckError } from './deviceBiometrics';

const { biometricPromptSuccess, setBiometricType } = BiometricActionCreators;

function* hanldeBiometricsUnavailable(error?: string) {
  telemetry.logEvent(BIOMETRICS_LOG_KEY, 'unavailable');
  logger.info('Biometric sensor unavailable', { message: error });
  if (!getShouldPromptOnCheckError(error)) return yield* put(setBiometricType(null));
  yield* call(openScreen, 'Core.BiometricModal');
  yield* take(BiometricTypes.SKIP_BIOMETRIC_SETUP);
  yield* put(setBiometricType('skipped'));
}

function* checkBiometricsAvailable() {
  try {
    const { available, biometryType, error } = yield* call(() => biometrics.isSensorAvailable());
    if (available) {
      yield* put(setBiometricType(biometryType));
      telemetry.logEvent(BIOMETRICS_LOG_KEY, 'available', { biometric: biometryType });
    } else {
      yield* call(hanldeBiometricsUnavailable, error);
    }
    return available;
  } catch (error) {
    logger.error('Error checking biometric sensor', { message: errorMessage(error) });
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
    logPinEvent('pin_entered_successful', { pin_access_method: 'biometric', biometric });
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

/** An answer that comes after its PIN prompt has ended must not unlock a later one. */
function* onBiometricKey() {
  yield* race({
    answered: call(promptBiometric),
    ended: take([PinAccessTypes.PASSCODE_MATCH, ActionTypes.SIGN_OUT_SUCCESS]),
  });
}

function* biometricSagas() {
  yield* createRestartableSaga(takeLatest(BiometricTypes.PROMPT_BIOMETRIC, onBiometricKey));
}

export function initBiometrics() {
  addReducerIfAbsent('biometrics', biometricsReducer);
  addSagas(biometricSagas);
}
