import { useNavigation, useRoute } from '@react-navigation/native';
import type { Routes } from '@velmora/shared-navigation';
import { Pressable, StyleSheet, View } from 'react-native';
import { openSurveySays } from '../../routes';
import { SurveySaysDialog, SurveySaysFinishedDialog, SurveySaysReminderDialog } from './dialogs';

/** The sheets before and after a survey. All their texts come from the remote configuration. */
export function SurveySaysDialogScreen() {
  const navigation = useNavigation();
  const params: Routes['SurveySaysDialog'] = useRoute().params;
  const { status, surveyId = '' } = params ?? {};
  // A second tap while the sheet slides away must not close the screen beneath it.
  const onClose = () => navigation.isFocused() && navigation.goBack();

  return (
    <View style={styles.layer}>
      <Pressable accessible={false} focusable={false} style={StyleSheet.absoluteFill} onPress={onClose} />
      {status === 'NEW' && (
        <SurveySaysDialog
          surveyId={surveyId}
          onClose={onClose}
          primaryButtonPress={() => openSurveySays(surveyId)}
        />
      )}
      {status === 'END' && <SurveySaysFinishedDialog surveyId={surveyId} onClose={onClose} />}
      {status === 'REMINDER' && <SurveySaysReminderDialog surveyId={surveyId} onClose={onClose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
});
