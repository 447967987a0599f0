/*
 * Shows the card that offers to open the system settings for the biometric sensor. Neither button
 * reports a choice to the store: declining closes the card, and going to the settings leaves it
 * open. The store hears skipBiometricSetup when the component unmounts, so the ways of closing it
 * all end in the same action.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { links } from '@velmora/platform/links';
import { telemetry } from '@velmora/platform/telemetry';
import { Body, LinkButton, PrimaryButton, Title } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../images';
import { ModalCard } from '../navigation/ModalCard';
import type { RootScreenProps } from '../navigation/rootRoutes';
import { useBackButton } from '../navigation/useBackButton';
import { useTexts } from '../texts';
import { BiometricActionCreators, getBiometricModalType } from './biometricsState';
import { BIOMETRICS_LOG_KEY } from './deviceBiometrics';

function openSettings() {
  telemetry.logEvent(BIOMETRICS_LOG_KEY, 'go_to_settings');
  // A failure to open the settings is swallowed; the card stays, and the person can still decline.
  links.openSettings().catch(() => {});
}

export function BiometricModal({ navigation }: RootScreenProps<'Core.BiometricModal'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const biometric = useSelector(getBiometricModalType);

  useEffect(() => telemetry.logEvent(BIOMETRICS_LOG_KEY, 'enable_prompt_loaded', { biometric }), [biometric]);

  // The sign-in waits for this. The card is gone only when its animation has ended, however it was closed.
  useEffect(() => () => void dispatch(BiometricActionCreators.skipBiometricSetup()), [dispatch]);

  // Serves both the link button and the back key; the returned value is meant for useBackButton.
  function decline() {
    telemetry.logEvent(BIOMETRICS_LOG_KEY, 'do_not_go_to_settings');
    // A second press while the card is animating away finds it out of focus, and must not close
    // the screen beneath as well.
    if (navigation.isFocused()) navigation.goBack();
    return true;
  }
  useBackButton(decline);

  return (
    <ModalCard>
      <Icon name={biometric} size={64} style={styles.picture} />
      <Title role="heading" style={styles.title}>
        {t('biometric.modalTitle', { biometric })}
      </Title>
      <Body style={styles.message}>{t('biometric.modalMessage', { biometric })}</Body>
      <View style={styles.buttons}>
        <LinkButton style={styles.decline} onPress={decline}>
          {t('biometric.cancelButton')}
        </LinkButton>
        <PrimaryButton testID="OpenSettingBtn" style={styles.settings} onPress={openSettings}>
          {t('biometric.openSettingsButton')}
        </PrimaryButton>
      </View>
    </ModalCard>
  );
}

/**
 * The automatic margin pushes the settings button to the far end of the row. Labels too long for
 * one line wrap, with a gap of 8 between the lines.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  title: { marginTop: 16, maxWidth: 240, alignSelf: 'center', textAlign: 'center' },
  message: { marginTop: 8, textAlign: 'center', fontSize: 16, lineHeight: 24 },
  buttons: { marginTop: 24, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, alignItems: 'center' },
  decline: { padding: 12 },
  settings: { marginStart: 'auto' },
});
