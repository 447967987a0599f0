/*
 * Asks for confirmation before the walkie-talkie is switched off. The button dispatches the
 * request and leaves the sheet in the same press; closing the sheet only goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { useDispatch } from '@velmora/global-store';
import { PrimaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, Text, View } from 'react-native';
import { Sheet } from '../components/Sheet';
import { requestWalkieOff } from '../state/dnd';
import { useTexts } from '../texts';
import { Fonts } from '../theme';

/** Before the first switch-off on a device. */
export function DndConfirmationScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  const navigation = useNavigation();

  function confirm() {
    // The sheet leaves without waiting for the outcome, so a failure has to be told elsewhere:
    // DndToast reads it from the store.
    dispatch(requestWalkieOff(true));
    navigation.goBack();
  }

  return (
    <Sheet title={t('dndConfirmationScreen.header')} onClose={navigation.goBack}>
      <View style={styles.content}>
        <Text style={Fonts.regular}>{t('dndConfirmationScreen.body')}</Text>
        <PrimaryButton block onPress={confirm}>
          {t('dndConfirmationScreen.button')}
        </PrimaryButton>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 24, paddingHorizontal: 20, paddingTop: 8 } });
