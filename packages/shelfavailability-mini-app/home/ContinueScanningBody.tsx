/*
 * Fills the home screen when there is no list of outs to show, with a picture, a prompt and
 * whatever fits the device. A failed load adds an error with a retry link on top and leaves the
 * rest usable below it. The component keeps no state: the caller decides everything through the
 * props.
 */
import { LinkButton, MessageError, Subheader } from '@velmora/xnr-shared-components';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { ScanningButton } from '../components/ScanningButton';
import laserScanner from '../images/laserScanner.png';
import { useTexts } from '../texts';
import { RfidCard } from './RfidCard';

interface Props {
  readonly isByod: boolean;
  readonly rfidEnabled: boolean;
  readonly startScanning: () => void;
  /** Given when the week's outs could not be loaded. */
  readonly onRetry?: () => void;
}

/**
 * The two flags give three layouts. With isByod the button shows and the RFID card never does,
 * whatever rfidEnabled says; without it there is no button, and the card shows only if rfidEnabled
 * is true.
 */
export function ContinueScanningBody({ isByod, rfidEnabled, startScanning, onRetry }: Props) {
  const t = useTexts();
  return (
    <ScrollView contentContainerStyle={styles.column}>
      {onRetry && (
        <MessageError
          style={styles.stretched}
          action={
            <LinkButton small onPress={onRetry}>
              {t('summaryError.tryAgain')}
            </LinkButton>
          }
        >
          {t('summaryError.message')}
        </MessageError>
      )}
      {!isByod && rfidEnabled && <RfidCard />}
      <Image source={laserScanner} style={styles.picture} aria-hidden />
      <Subheader style={styles.text}>{t('continueScanningBody.baseText')}</Subheader>
      {isByod && (
        <ScanningButton
          testID="Start-Scanning"
          title={t('continueScanningBody.scanButton')}
          style={styles.button}
          onPress={startScanning}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingHorizontal: '5%',
    paddingVertical: 16,
  },
  stretched: { alignSelf: 'stretch' },
  picture: { width: 240, height: 200 },
  text: { textAlign: 'center', lineHeight: 24 },
  button: { alignSelf: 'center' },
});
