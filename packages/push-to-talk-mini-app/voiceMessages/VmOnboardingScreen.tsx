/*
 * Shows a dialog with two points and a picture about voice messages, then hands over to the
 * recorder. The button and the close request share one path, confirm, which stores the "do not
 * show again" choice if it is ticked and then swaps this route for the recorder's.
 */
import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useDispatch } from '@velmora/global-store';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { BackdropFilterItem } from '../components/BackdropFilterItem';
import { DialogModal } from '../components/DialogModal';
import { Images } from '../images';
import type { ScreenProps } from '../shared/routes';
import type { PttAssociate } from '../shared/types';
import { OnboardingActions } from '../state/onboarding';
import { useTexts } from '../texts';
import { ApplicationStyles, Fonts } from '../theme';

/** Introduces voice messages. Every way out leads to the recorder. */
export function VmOnboardingScreen({ route }: ScreenProps<{ readonly associate?: PttAssociate }>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  // Lives in this component until confirm runs; ticking the box alone stores nothing.
  const [doNotShow, setDoNotShow] = useState(false);

  function confirm() {
    // Dispatched before the route is replaced, and left out when the box is not ticked, so nothing
    // is then recorded as displayed.
    if (doNotShow) dispatch(OnboardingActions.setVmOnboardingDisplayedStorage());
    // Replace, not push: going back from the recorder must not land on this introduction again.
    // The params go along unchanged, because the recorder reads the associate from them.
    navigation.dispatch(StackActions.replace('PttVoiceMessaging', route.params));
  }

  // Visibility follows the focus, so the dialog does not stay open over another screen that takes
  // the focus while this route is still in the stack.
  return (
    <DialogModal
      visible={useIsFocused()}
      headerText={t('vmOnboardingScreen.header')}
      onRequestClose={confirm}
      buttons={[{ text: t('vmOnboardingScreen.button'), onPress: confirm, testID: 'vm_onboarding_confirm' }]}
    >
      <View style={styles.body}>
        <View style={styles.points}>
          {(['textOne', 'textTwo'] as const).map(key => (
            <View key={key} style={styles.point}>
              <Text aria-hidden style={Fonts.mediumBold}>
                ·
              </Text>
              <Text style={[Fonts.detail, ApplicationStyles.fill]}>{t(`vmOnboardingScreen.${key}`)}</Text>
            </View>
          ))}
        </View>
        <Image aria-hidden source={Images.vmOnboarding} style={styles.picture} />
      </View>
      <BackdropFilterItem
        enabled
        text={t('vmOnboardingScreen.doNotShow')}
        isSelected={doNotShow}
        onPress={() => setDoNotShow(!doNotShow)}
      />
    </DialogModal>
  );
}

const styles = StyleSheet.create({
  body: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  points: { flex: 1, gap: 8 },
  point: { flexDirection: 'row', gap: 6 },
  picture: { width: 88, height: 88 },
});
