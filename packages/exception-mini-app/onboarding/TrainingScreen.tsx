/*
 * Shows the training page in a web view on a card, or a notice in its place while the device is
 * offline. Nothing is passed in, so it can be opened from the departments header and from the last
 * onboarding card alike.
 */
import { useSelector } from '@velmora/global-store';
import { WebView } from '@velmora/platform/webPage';
import { getConnectivity } from '@velmora/settings-mini-app';
import { normalizeHeight } from '@velmora/ui-components/sizes';
import { shadowSmall } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ScaledText } from '../components/ScaledText';
import { Black, White } from '../constants';
import { ExceptionEnvConfig } from '../services/ExceptionEnvConfig';
import { useTexts } from '../texts';

export function TrainingScreen() {
  const t = useTexts();
  // Followed live: losing the connection removes the web view, and regaining it mounts a new one
  // that loads the page from the start.
  const isConnected = useSelector(getConnectivity);
  return (
    <View style={styles.card}>
      <View style={[styles.video, !isConnected && styles.offline]}>
        {isConnected ? (
          <WebView source={{ uri: ExceptionEnvConfig.trainingPage }} title={t('howToUse')} />
        ) : (
          <ScaledText centered color={White}>
            {t('cantPlayVideo')}
          </ScaledText>
        )}
      </View>
      <ScaledText size={16} bold style={styles.title}>
        {t('howToUse')}
      </ScaledText>
    </View>
  );
}

/**
 * The hidden overflow clips the web page to the rounded top corners of the card.
 */
const styles = StyleSheet.create({
  card: { ...shadowSmall, margin: 16, borderRadius: 8, backgroundColor: White },
  video: {
    height: normalizeHeight(220),
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '#eee',
  },
  offline: { justifyContent: 'center', padding: 24, backgroundColor: Black },
  title: { padding: 16 },
});
