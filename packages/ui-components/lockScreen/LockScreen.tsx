/*
 * Lays out the PIN screen: a fixed header above a scrolling page with the titles, the keypad and
 * the button or link. All changing state lives in usePinPad, and the parts get its values and
 * handlers, so a key press travels up to the hook and returns as new digits or a new step.
 */
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { LockScreenCTA } from './LockScreenCTA';
import { LockScreenHeader } from './LockScreenHeader';
import { NumberKeypad } from './NumberKeypad';
import { styles } from './styles';
import { TitleBlock } from './TitleBlock';
import type { LockScreenProps } from './types';
import { usePinPad } from './usePinPad';

/** The PIN pad. It neither stores a PIN nor decides what a wrong one leads to: it tells its caller. */
export function LockScreen(props: LockScreenProps) {
  const pad = usePinPad(props);
  const confirming = pad.step === 1;

  // Where props are spread, the pad's own values follow and win. In step 1, for example, `title`
  // carries confirmTitle, so TitleBlock needs to know nothing of the second pair of texts.
  return (
    <SafeAreaView style={styles.screen}>
      <LockScreenHeader {...props} handleBackArrow={pad.handleBackArrow} />
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.page}>
        <View style={styles.content}>
          <TitleBlock
            {...props}
            title={confirming ? props.confirmTitle : props.title}
            subtitle={confirming ? props.confirmSubtitle : props.subtitle}
            step={pad.step}
          />
          <NumberKeypad
            passcode={pad.passcode}
            wiggleStyle={pad.wiggleStyle}
            biometric={props.biometric}
            handleKeypadTap={pad.handleKeypadTap}
          />
        </View>
        <LockScreenCTA
          {...props}
          step={pad.step}
          showButton={pad.showButton}
          handleButtonPress={pad.handleButtonPress}
        />
      </ScrollView>
    </SafeAreaView>
  );
}
