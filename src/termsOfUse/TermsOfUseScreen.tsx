/*
 * Shows the terms of use with a button to agree below them. A press only dispatches the
 * acceptance: the screen neither stores it nor navigates, and leaves both to whoever waits for
 * that action.
 */
import { useDispatch } from '@velmora/global-store';
import { TermsOfUse } from '@velmora/settings-mini-app';
import { ColorScale, PrimaryButton } from '@velmora/xnr-shared-components';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Colors } from '../images';
import { useTexts } from '../texts';
import { TermsOfUseCreators } from './termsOfUseActions';

export function TermsOfUseScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  // The safe area keeps the text and the button clear of notches and system bars.
  return (
    <SafeAreaView style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <View style={styles.document}>
        <TermsOfUse />
      </View>
      <View style={styles.buttonBar}>
        <PrimaryButton
          block
          testID="AgreeButton"
          onPress={() => dispatch(TermsOfUseCreators.termsOfUseAccepted())}
        >
          {t('termsOfUse.iAgree')}
        </PrimaryButton>
      </View>
    </SafeAreaView>
  );
}

/**
 * The document takes the height that is left, which holds the button bar at the bottom edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  document: { flex: 1 },
  buttonBar: {
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: ColorScale.gray['10'],
  },
});
