/*
 * Holds the state of the PIN pad and turns key presses into calls to its caller. Digits collect in
 * `typed`, and the last one triggers a check: against the stored PIN when unlocking, against the
 * rules for new PINs otherwise. A remembered firstPin is what makes it the confirming step, so the
 * step cannot disagree with it.
 */
import { errorMessage, logger } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';
import { useEffect, useEffectEvent, useState } from 'react';
import { ENTRY, type KeyValue } from './constants';
import { isPinSequential, isRepeatingPin, type Passcode, stringifyPin, toPasscode } from './passcode';
import type { LockScreenProps, PinCreateError, PinStep } from './types';
import { useWiggle } from './useWiggle';

/**
 * The rules come before the comparison, so 1234 typed as confirmation is reported as sequential,
 * not as unmatched.
 */
function findFault(passcode: Passcode, pinToConfirm: string | undefined): PinCreateError | undefined {
  const repeatingPin = isRepeatingPin(passcode);
  const sequentialPin = isPinSequential(passcode);
  if (repeatingPin || sequentialPin) return { repeatingPin, sequentialPin };
  if (pinToConfirm !== undefined && stringifyPin(passcode) !== pinToConfirm) return { unMatchedPin: true };
  return undefined;
}

async function sensorSaysYes(ask: () => unknown) {
  try {
    // A cancelled prompt may well answer with something truthy, such as an action or a record.
    return (await ask()) === true;
  } catch (error) {
    logger.warn('Biometric prompt failed', { message: errorMessage(error) });
    return false;
  }
}

/** The rules of the PIN pad: what each key, the button and the back arrow do. */
export function usePinPad(props: LockScreenProps) {
  const { flow, passcodeLength, storedPin, setErrorState } = props;
  const { wiggle, wiggleStyle } = useWiggle();
  const [typed, setTyped] = useState('');
  const [firstPin, setFirstPin] = useState<string>();
  const [attempt, setAttempt] = useState(1);

  const step: PinStep = firstPin === undefined ? 0 : 1;

  // Reads the latest setErrorState without being a dependency, so the effect runs on mounting and
  // on a change of step, not whenever the caller passes a new function.
  const clearError = useEffectEvent(() => setErrorState(false));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step begins without an error
  useEffect(() => {
    clearError();
  }, [step]);

  const reject = () => {
    setTyped('');
    wiggle();
  };

  const checkStoredPin = (pin: string) => {
    if (pin === storedPin) return props.onPasscodeMatch?.(true);
    reject();
    // `attempt` starts at 1 and still counts the present try, so 3 attempts give 2 after the first
    // miss.
    props.onRetry?.(props.totalAttemps - attempt);
    setAttempt(attempt + 1);
  };

  const checkNewPin = (pin: string) => {
    const fault = findFault(toPasscode(pin, passcodeLength), firstPin);
    if (!fault) return telemetry.logEvent('pin_access', 'pin_creation_pin_entered');
    props.handlePinCreateError?.(fault);
    setErrorState(true);
    reject();
  };

  const enterDigit = (digit: number) => {
    // A digit after the last slot is cut off, and the unchanged full PIN is checked again.
    const pin = `${typed}${digit}`.slice(0, passcodeLength);
    setTyped(pin);
    // Must come before the check, which may set the flag again.
    setErrorState(false);
    if (pin.length < passcodeLength) return;
    if (flow === ENTRY) checkStoredPin(pin);
    else checkNewPin(pin);
  };

  const askSensor = async () => {
    const recognised = await sensorSaysYes(props.onBiometric);
    // Only fills the dots. Going through enterDigit would also run the check and call
    // onPasscodeMatch.
    if (recognised && storedPin && flow === ENTRY) setTyped(storedPin);
  };

  const handleKeypadTap = (key: KeyValue) => {
    if (key === 'delete') setTyped(typed.slice(0, -1));
    else if (key === 'biometric') void askSensor();
    else enterDigit(key);
  };

  const handleButtonPress = () => {
    // The button shows only for a full PIN, and a refused one is cleared, so what is kept here has
    // passed the rules.
    if (firstPin === undefined) {
      setFirstPin(typed);
      setTyped('');
    } else if (typed === firstPin) {
      props.onPasscodeCreate?.(typed);
    }
  };

  const handleBackArrow = () => {
    if (firstPin === undefined) return props.onBackArrowClick?.();
    // The first PIN returns to the dots to be corrected, and forgetting it leads back to step 0.
    setTyped(firstPin);
    setFirstPin(undefined);
  };

  return {
    passcode: toPasscode(typed, passcodeLength),
    step,
    // A new PIN that breaks a rule is cleared at once, so a full one is a good one.
    showButton: typed.length === passcodeLength,
    wiggleStyle,
    handleKeypadTap,
    handleButtonPress,
    handleBackArrow,
  };
}
