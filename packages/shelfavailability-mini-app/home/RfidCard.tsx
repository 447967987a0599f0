/*
 * Offers to open a separate RFID app through its deep link. The package name is exported because
 * the home screen uses it to ask whether that app is installed, and the answer decides whether the
 * card is shown. The name and the link are separate settings and must belong to the same app.
 */
import { setting } from '@velmora/env';
import { alerts } from '@velmora/platform/alerts';
import { links } from '@velmora/platform/links';
import { Body, LinkButton, SolidCard } from '@velmora/xnr-shared-components';
import { Image, StyleSheet, View } from 'react-native';
import rfidScanner from '../images/rfidScanner.png';

export const RFID_PACKAGE_NAME = setting('rfidAppId', 'com.korvani.rfid');
const DEEPLINK_URLS = { rfid: setting('rfidAppLink', 'korvanirfid://scan') };

async function openRfidApp() {
  const url = DEEPLINK_URLS.rfid;
  try {
    // Not asked first: Android denies knowing any app that the manifest does not list, and opens it all the same.
    await links.openURL(url);
  } catch {
    // Reached when openURL rejects. The alert handles the failure here, so the press handler never
    // leaves a rejected promise behind.
    alerts.alert(`Not sure how to open this URL: ${url}. You may need to install the appropriate app.`);
  }
}

export const RfidCard = () => (
  <SolidCard elevation={1} style={styles.card}>
    <Image source={rfidScanner} style={styles.picture} aria-hidden />
    <View style={styles.text}>
      <Body>Now you can detect outs in apparel departments by connecting an RFID wand.</Body>
      <LinkButton small onPress={openRfidApp}>
        Start RFID scan
      </LinkButton>
    </View>
  </SolidCard>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 12 },
  picture: { width: 64, height: 64 },
  text: { flex: 1, alignItems: 'flex-start' },
});
