/*
 * Draws what an associate shows on arrival at work, either as text to be read or as a QR code to
 * be scanned. Both forms open with the same heading and take their wording from the translated
 * texts. Neither checks the outcome, so the caller must decide when a pass may be shown.
 */
import { Body, Divider, InfoCircleIcon, Subheader2 } from '@velmora/xnr-shared-components';
import { QrCode } from '@velmora/xnr-shared-components/codes';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';

function OnArrival() {
  const t = useTexts();
  return (
    <View style={styles.heading}>
      <InfoCircleIcon size={24} />
      <Subheader2 accessibilityRole="header" style={styles.title}>
        {t('patientPortal.successInstructions.when_you_arrive_at_work')}
      </Subheader2>
    </View>
  );
}

/** The pass that a screener reads. */
export function Success() {
  const t = useTexts();
  return (
    <>
      <OnArrival />
      <Body>{t('patientPortal.successInstructions.covid_screener')}</Body>
      <Body>{t('patientPortal.successInstructions.verify_as_no_indentifiable')}</Body>
    </>
  );
}

/** The pass that a screener scans. */
export function QRSuccess({ uri }: { readonly uri: string }) {
  // The two steps carry "1." and "2." inside their translated strings, so their order here must
  // follow the texts.
  const t = useTexts();
  return (
    <>
      <OnArrival />
      <View>
        <Body>{t('patientPortal.successInstructions.present_qr_to_a_screener')}</Body>
        <Body>{t('patientPortal.successInstructions.get_your_code_scanned')}</Body>
      </View>
      <Body>{t('patientPortal.successInstructions.verifies_you_as_no_identifiable_risk')}</Body>
      <Divider block />
      <QrCode value={uri} size={200} style={styles.code} />
    </>
  );
}

/**
 * `flex: 1` gives the title the width left beside the icon, so a long translation wraps instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  code: { alignSelf: 'center' },
});
