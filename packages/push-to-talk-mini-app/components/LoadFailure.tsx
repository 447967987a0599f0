/*
 * Shows a message that loading failed, above a button that calls `retry`. It keeps no state, so
 * showing it and taking it away again is up to the parent.
 */
import { SecondaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, Text, View } from 'react-native';
import { useTexts } from '../texts';
import { ApplicationStyles, Fonts } from '../theme';

export function LoadFailure({ retry }: { readonly retry: () => void }) {
  const t = useTexts();
  return (
    <View style={styles.failure}>
      <Text style={[Fonts.regular, ApplicationStyles.centeredText]}>{t('roster.failure')}</Text>
      <SecondaryButton small onPress={retry}>
        {t('common.tryAgain')}
      </SecondaryButton>
    </View>
  );
}

const styles = StyleSheet.create({ failure: { alignItems: 'center', gap: 16, padding: 24 } });
