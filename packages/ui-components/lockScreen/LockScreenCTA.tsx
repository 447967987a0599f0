/*
 * Shows what stands below the keypad: the link for a forgotten PIN when unlocking, otherwise the
 * button that moves a new PIN from entry to confirmation and then hands it over.
 */
import { PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import { View } from 'react-native';
import { TextLink } from '../components/TextLink';
import { ENTRY } from './constants';
import { styles } from './styles';
import type { LockScreenProps, PinStep } from './types';

interface LockScreenCTAProps
  extends Pick<
    LockScreenProps,
    'nextButtonText' | 'confirmButtonText' | 'forgotPinText' | 'forgotPinCallback' | 'flow'
  > {
  readonly step: PinStep;
  readonly showButton: boolean;
  readonly handleButtonPress: () => void;
}

export function LockScreenCTA({
  handleButtonPress,
  nextButtonText,
  confirmButtonText,
  showButton,
  forgotPinText,
  forgotPinCallback,
  flow,
  step,
}: LockScreenCTAProps) {
  // Unlocking needs no button, as the last digit starts the check. showButton alone would not keep
  // it away, because a stored PIN filled in by the sensor also has full length.
  return (
    <View testID="ctaContainer" style={styles.cta}>
      {flow === ENTRY && (
        <TextLink
          style={styles.forgotPin}
          textStyle={styles.link}
          onPress={forgotPinCallback}
          testID="forgotPasswordLink"
        >
          {forgotPinText}
        </TextLink>
      )}
      {flow !== ENTRY && showButton && (
        <PrimaryButton block onPress={handleButtonPress} testID={step === 0 ? 'nextButton' : 'confirmButton'}>
          {step === 0 ? nextButtonText : confirmButtonText}
        </PrimaryButton>
      )}
    </View>
  );
}
