/*
 * Shows a banner that opens an information page when pressed. The page's address comes from the
 * app configuration, with a portal address as the default. A failure to open it is reported and
 * goes no further, so the press handler does not reject.
 */
import { address } from '@velmora/env';
import { links } from '@velmora/platform/links';
import { ChevronRightIcon } from '@velmora/xnr-shared-components/icons';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Body } from '@velmora/xnr-shared-components/typography';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useAppConfig } from '../appConfig';
import { logGeneralError, logKVTelemetryTouchComponentEvent } from '../reporting';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors } from '../theme';

export function CovidBanner({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  const t = useTexts();
  // The empty default covers a configuration object that has no url, so that openURL and the error
  // report both get a string.
  const { url = '' } = useAppConfig('covidBanner', { url: address('covidInfoUrl', '/portal/covid-19') });

  async function open() {
    // Logged before the attempt, so a press counts even when the page fails to open.
    logKVTelemetryTouchComponentEvent('covid_banner');
    try {
      // Awaited inside the try, since a rejected promise would otherwise slip past the catch.
      await links.openURL(url);
    } catch (error) {
      logGeneralError('Something went wrong opening the url of the covid banner', error, { url });
    }
  }

  return (
    <Touchable
      testID="covidBannerButton"
      role="link"
      style={[styles.banner, style]}
      pressedStyle={styles.pressed}
      onPress={open}
    >
      <Body weight="bold" style={styles.text}>
        {t('covidBanner')}
      </Body>
      <ChevronRightIcon size={24} color={Colors.gray2e2} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: {
    ...ApplicationStyles.shadow,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 18,
    borderRadius: 8,
    backgroundColor: Colors.banner,
  },
  text: { flex: 1, color: Colors.gray2e2 },
  pressed: { opacity: 0.7 },
});
