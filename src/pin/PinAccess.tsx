/*
 * Runs the PIN pad for creating, entering or changing a PIN, as the route's flow says. LockScreen
 * reports what happens on the keypad through callbacks; this component reads and stores the PIN,
 * keeps the error and dialog state, logs events and dispatches the outcome. Creating a PIN,
 * forgetting it and running out of attempts each open a dialog, and onDialogConfirmed carries out
 * what follows.
 */
import { getOriginalUserName, getPasscodeKey, useDispatch, useSelector } from '@velmora/global-store';
import { LockScreen, type PinCreateError } from '@velmora/ui-components/lockScreen';
import { useEffect, useState } from 'react';
import { BiometricActionCreators, getBiometricButtonType } from '../biometrics/biometricsState';
import { CHANGE, ENTRY } from '../navigation/pinFlows';
import type { RootScreenProps } from '../navigation/rootRoutes';
import { useBackButton } from '../navigation/useBackButton';
import { signOut, signOutAtOnce } from '../signIn/signOut';
import { useTexts } from '../texts';
import { logPinEvent } from './logPinEvent';
import { type DialogReason, PinDialog } from './PinDialog';
import { PinAccessActionCreators } from './pinActions';
import { clearPin, getCurrentPinCode, storePin } from './storedPin';

const PIN_LENGTH = 4;

/** Wrong entries allowed in one prompt. */
const totalAttempts = 3;

/**
 * Keeps the message shown for a refused new PIN together with the event logged for it.
 */
const REFUSALS = {
  repeating: { text: 'pinAccess.repeatingPinError', event: 'pin_creation_repeating_error' },
  sequential: { text: 'pinAccess.sequentialPinError', event: 'pin_creation_sequential_error' },
  unmatched: { text: 'pinAccess.unMatchedPin', event: 'pin_creation_confirm_failed' },
} as const;

/**
 * Logs before leaving, and passes on the result of `leave` so that onDialogConfirmed can wait for
 * it before it touches the stored PIN.
 */
function endSession(leave: typeof signOut) {
  logPinEvent('pin_sign_out_clicked');
  return leave();
}

const onSignOut = () => void endSession(signOut);

export function PinAccess({ navigation, route }: RootScreenProps<'PinAccessScreen' | 'Core.PinAccessModal'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const flow = route.params?.flow ?? ENTRY;
  const isEntry = flow === ENTRY;
  const name = useSelector(getOriginalUserName);
  const passcodeKey = useSelector(getPasscodeKey);
  // Offered for entry alone; in the other flows it is null, which also makes onBiometric do
  // nothing.
  const biometric = useSelector(state => (isEntry ? getBiometricButtonType(state) : null));
  const [storedPin, setStoredPin] = useState<string>();
  const [error, setError] = useState(false);
  const [errorMsg, setErrorMsg] = useState('');
  const [dialog, setDialog] = useState<{ reason: DialogReason; visible: boolean }>();

  useEffect(() => {
    // Reading is asynchronous, so storedPin is undefined at first, and stays so when no PIN is
    // found.
    void getCurrentPinCode(passcodeKey).then(pin => setStoredPin(pin || undefined));
  }, [passcodeKey]);

  // During entry the press is swallowed, so the back button cannot leave the prompt. Creating and
  // changing let the app go back.
  useBackButton(() => isEntry);

  const openDialog = (reason: DialogReason) => setDialog({ reason, visible: true });
  // Keeps the reason and only turns off `visible`, so the dialog stays mounted with its content
  // while it closes.
  const hideDialog = () => setDialog(shown => shown && { ...shown, visible: false });
  // After a reset this may be the only route, and then nothing happens.
  const goBack = () => navigation.canGoBack() && navigation.goBack();

  function onRetry(left: number) {
    // With 2 attempts left the message with that count appears; with 0 the dialog takes over, and
    // confirming it signs the person out.
    if (left > 0) {
      setError(true);
      setErrorMsg(t('pinAccess.attemptsMessage', { count: left }));
    } else {
      // The keypad goes on taking guesses until the sign-out is through.
      setStoredPin(undefined);
      openDialog('RETRY_FAILURE');
    }
    logPinEvent('pin_entered_error');
  }

  function onPasscodeMatch() {
    // Only announces the match; this component does not navigate away by itself.
    dispatch(PinAccessActionCreators.passcodeMatch());
    logPinEvent('pin_entered_successful', { pin_access_method: 'pin' });
  }

  function onForgotPin() {
    openDialog('FORGOT_PIN');
    logPinEvent('pin_forgot_pin_link_clicked');
  }

  // Returns nothing: the keypad would take any result for a recognised finger, and fill in the PIN.
  function onBiometric() {
    if (biometric) dispatch(BiometricActionCreators.promptBiometric());
  }

  function onPinRefused(why: PinCreateError) {
    // The first reason that applies wins: a PIN reported as both repeating and sequential is
    // logged as repeating, and one that is neither counts as unmatched.
    const { text, event } =
      REFUSALS[why.repeatingPin ? 'repeating' : why.sequentialPin ? 'sequential' : 'unmatched'];
    setErrorMsg(t(text));
    logPinEvent(event);
  }

  async function onPasscodeCreate(pin: string) {
    setError(false);
    // The dialog that confirms the new PIN opens only after it has been stored. If storing fails,
    // the pad stays with an error and passcodeCreated is not dispatched.
    if (!(await storePin(passcodeKey, pin))) {
      setError(true);
      setErrorMsg(t('pinAccess.notStored'));
      return;
    }
    openDialog('PIN_CREATED');
    logPinEvent('pin_creation_pin_confirmed');
  }

  async function onDialogConfirmed(reason: DialogReason) {
    hideDialog();
    if (reason === 'PIN_CREATED') {
      dispatch(PinAccessActionCreators.passcodeCreated());
      // Only a change closes the pad here. After a first creation, the next screen is left to
      // whatever handles passcodeCreated.
      if (flow === CHANGE) goBack();
      logPinEvent('pin_creation_successful');
    } else {
      const hasForgotten = reason === 'FORGOT_PIN';
      // Forgetting the PIN and running out of attempts leave through different functions, but both
      // are awaited below. The PIN is cleared only if the result is truthy; otherwise it stays
      // stored.
      const sessionEnded = endSession(hasForgotten ? signOut : signOutAtOnce);
      logPinEvent(hasForgotten ? 'pin_forgot_pin_confirmed' : 'pin_three_errors_signout');
      // A session that outlived its PIN would let whoever starts the app next choose a new one.
      if (await sessionEnded) await clearPin(passcodeKey);
    }
  }

  return (
    <>
      <LockScreen
        flow={flow}
        passcodeLength={PIN_LENGTH}
        totalAttemps={totalAttempts}
        storedPin={storedPin}
        headerTitle={t(flow === CHANGE ? 'pinAccess.changePin' : 'appNames.core')}
        user={name && `${t('pinAccess.salutation')} ${name}`}
        title={t('pinAccess.createPin')}
        subtitle={t('pinAccess.enter4Digit')}
        confirmTitle={t('pinAccess.confirmPin')}
        confirmSubtitle={t('pinAccess.reEnterPin')}
        enterPinText={t('pinAccess.enterPin')}
        tryAgainText={t('pinAccess.tryAgain')}
        forgotPinText={t('pinAccess.forgotPin')}
        nextButtonText={t('pinAccess.next')}
        confirmButtonText={t('pinAccess.confirm')}
        signOutText={t('pinAccess.signOut')}
        showBackArrow={!isEntry}
        error={error}
        errorMsg={errorMsg}
        setErrorState={setError}
        biometric={biometric ?? undefined}
        onBiometric={onBiometric}
        onRetry={onRetry}
        onPasscodeMatch={onPasscodeMatch}
        forgotPinCallback={onForgotPin}
        onBackArrowClick={goBack}
        onSignOut={onSignOut}
        onPasscodeCreate={onPasscodeCreate}
        handlePinCreateError={onPinRefused}
      />
      {dialog && (
        <PinDialog {...dialog} onConfirm={() => onDialogConfirmed(dialog.reason)} onDismiss={hideDialog} />
      )}
    </>
  );
}
