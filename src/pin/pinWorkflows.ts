import { StackActions } from '@react-navigation/native';
import { getAppConfigError, getIsPreHire, getPasscodeKey, getPinFeatureEnabled } from '@velmora/global-store';
import { call, cancel, fork, select, take, takeLatest } from '@velmora/global-store/effects';
import { dispatch, goBack, navigate } from '@velmora/shared-navigation';
import { BiometricTypes } from '../biometrics/biometricsState';
import { biometricSagas, handleBiometricSetup } from '../biometrics/biometricWorkflows';
import { lockNavigation, releaseHeldNavigation, unlockNavigation } from '../navigation/navigationLock';
import { CREATE, ENTRY } from '../navigation/pinFlows';
import { loadScreen } from '../navigation/rootScreen';
import { openScreen, resetTo } from '../navigation/showScreen';
import { hasJustSignedIn, removeSignInMark } from '../signIn/signInMark';
import { logPinEvent } from './logPinEvent';
import { PinAccessActionCreators, PinAccessTypes } from './pinActions';
import { createPinScreen, pinAccessScreen } from './routes';
import { getCurrentPinCode } from './storedPin';

function* pinCreationFlow() {
  yield* takeLatest(PinAccessTypes.CREATE_PIN, () => openScreen(pinAccessScreen, { flow: CREATE }));
}

function* handlePinCreation() {
  yield* call(resetTo, createPinScreen);
  logPinEvent('pin_create_screen_loaded');
  const creation = yield* fork(pinCreationFlow);
  yield* take(PinAccessTypes.PASSCODE_CREATED);
  logPinEvent('pin_created');
  yield* call(handleBiometricSetup);
  yield* cancel(creation);
}

function* handlePinPrompt(reason: string, atLaunch: boolean) {
  logPinEvent('pin_enter_screen_loaded', { pin_enter_reason: reason });
  if (atLaunch) yield* call(resetTo, pinAccessScreen, { flow: ENTRY });
  else navigate('Core.PinAccessModal', { flow: ENTRY });
  const sensor = yield* fork(biometricSagas);
  yield* take([PinAccessTypes.PASSCODE_MATCH, BiometricTypes.BIOMETRIC_PROMPT_SUCCESS]);
  yield* cancel(sensor);
}

/** The PIN step of a sign-in. Throws when it cannot tell who holds the device. */
export function* handlePinCode() {
  if (yield* select(getIsPreHire)) return;
  const isEnabled = yield* select(getPinFeatureEnabled);
  // Without the remote configuration a stored PIN still counts: flight mode must not be a way in.
  if (!isEnabled && !(yield* select(getAppConfigError))) return;

  const pin = yield* call(getCurrentPinCode, yield* select(getPasscodeKey));
  const gavePassword = yield* call(hasJustSignedIn);
  if (pin === false && !gavePassword) throw new Error('The stored PIN cannot be read');
  if (pin && !gavePassword) yield* call(handlePinPrompt, 'app_launch', true);
  if (!pin && isEnabled) yield* call(handlePinCreation);
  yield* call(removeSignInMark);
}

/** Asks for the PIN over the current screen whenever the person has been idle. */
export function* pinPromptFlow() {
  // Fetched ahead, for the lock must not depend on the network when its time comes.
  yield* fork(loadScreen, pinAccessScreen);
  while (true) {
    const { reason } = yield* take(PinAccessActionCreators.promptForPasscode);
    lockNavigation();
    yield* call(handlePinPrompt, reason, false);
    unlockNavigation();
    // The offer to set up the sensor may lie on top of the prompt, and must go with it.
    dispatch(StackActions.popTo('Core.PinAccessModal'));
    goBack();
    releaseHeldNavigation();
  }
}
