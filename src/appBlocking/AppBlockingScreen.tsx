/*
 * Shows the page that takes the app's place while it is switched off. Its texts and download
 * address come from the remote configuration, with built-in English texts to fall back on. A press
 * on the button is recorded and then handed to onDownloadPress.
 */
import { useSelector } from '@velmora/global-store';
import { logger } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';
import { getValueForLanguage, useLanguage } from '@velmora/texts';
import { Body, ColorScale, PrimaryButton, Title } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { Platform, ScrollView, StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { APP_NAME } from '../AppIdentity';
import { Colors, Icon } from '../images';
import { getAppAccessibleConfig } from './appAccess';
import { onDownloadPress } from './onDownloadPress';

/**
 * Both records are made before the handover, whose promise is not awaited.
 */
function download(url: string) {
  telemetry.logEvent(APP_NAME, 'app_disabled_update_btn_tapped');
  logger.info('app disabled; update button tapped');
  void onDownloadPress(url);
}

export function AppBlockingScreen() {
  const language = useLanguage();
  // Each default stands in for its own field: a configuration with only a title still gets the
  // body and button from here.
  const {
    title = 'The new Me@Korvani app is ready!',
    body = 'Thank you for participating in our Beta - we really appreciate your feedback.',
    button = 'Download now',
    urls,
  } = useSelector(getAppAccessibleConfig);
  // With an address for Android alone, this is undefined on an iPhone and the button is left out.
  // An empty address counts as none too.
  const url = urls?.[Platform.OS];

  // The empty list makes this one record per mount, however often the configuration or language
  // changes.
  useEffect(() => {
    telemetry.logScreenView('core.appDisabledScreen');
    logger.info('app disabled, prompting user');
  }, []);

  return (
    <SafeAreaView style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <ScrollView>
        <Icon name="FullAppIcon" size={100} style={styles.icon} />
        <Title role="heading" style={styles.title}>
          {getValueForLanguage(title, language)}
        </Title>
        <Body style={styles.body}>{getValueForLanguage(body, language)}</Body>
      </ScrollView>
      {!!url && (
        <PrimaryButton block onPress={() => download(url)}>
          {getValueForLanguage(button, language)}
        </PrimaryButton>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingVertical: 24, paddingHorizontal: 16, backgroundColor: Colors.white },
  icon: { alignSelf: 'center', marginTop: 110, marginBottom: 70 },
  title: { textAlign: 'center' },
  body: { marginVertical: 16, textAlign: 'center', color: ColorScale.gray['140'] },
});
