/*
 * Fills its area with the scanner view, lays a crosshair over it and can show a snackbar that
 * nothing was found. A scan reaches onRead already taken out of its native event. Errors of the
 * scanner itself go to the debug log and change nothing on screen; the snackbar is up to the
 * parent.
 */
import { useIsFocused } from '@react-navigation/native';
import type { Scan } from '@velmora/platform/barcodeScanner';
import { KVScannerView } from '@velmora/platform/scannerView';
import { ColorScale, Snackbar } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { exceptionLogger } from '../services/reporting';
import { useTexts } from '../texts';
import { CrossHair } from './CrossHair';

interface Props {
  /**
   * False turns off detection alone; the scanner view stays mounted.
   */
  readonly isDetectionEnabled?: boolean;
  readonly isTorchOn: boolean;
  readonly showCrossHair?: boolean;
  readonly showError?: boolean;
  /** For so long, a code that has been read does not count again. */
  readonly repeatsAfterMs?: number;
  readonly onRead: (scan: Scan) => void;
}

/** The camera, held only while its screen is on top. */
export function CameraArea({
  isDetectionEnabled = true,
  isTorchOn,
  showCrossHair = true,
  showError,
  repeatsAfterMs = 10_000,
  onRead,
}: Props) {
  const t = useTexts();
  // Losing focus unmounts the scanner view, and gaining it mounts a new one. The black area around
  // it stays, so the layout does not move.
  const isFocused = useIsFocused();
  // The scanner's own crosshair and guidance are off, since CrossHair is drawn as its child. The
  // throttle is for repeats only: by default the same code read twice within three seconds counts
  // once, while a different code counts at once.
  return (
    <View style={styles.area}>
      {isFocused && (
        <KVScannerView
          testID="scanner-view"
          style={styles.area}
          isDetectionEnabled={isDetectionEnabled}
          isTorchOn={isTorchOn}
          config={{
            crossHairEnabled: false,
            guidanceViewEnabled: false,
            throttleIntervalInMillis: repeatsAfterMs,
            throttlesRepeatsOnly: true,
          }}
          onScanReceived={({ nativeEvent }) => onRead(nativeEvent)}
          onScanError={({ nativeEvent: { code, description } }) =>
            exceptionLogger.debug('Barcode Scan Error Code', {
              message: `code: ${code}, description: ${description}`,
            })
          }
        >
          <View style={styles.sights}>
            <CrossHair visible={showCrossHair} ViewStyle={styles.crossHair} />
          </View>
        </KVScannerView>
      )}
      {showError && (
        <Snackbar style={styles.errorSnackbar} testID="snackbar">
          {t('notFoundTryAgain')}
        </Snackbar>
      )}
    </View>
  );
}

/**
 * CrossHair places itself absolutely, at a distance from the top. That is undone here, as the
 * centring of the sights would otherwise have no say.
 */
const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: ColorScale.black },
  // In the middle, whatever height the screen leaves the camera.
  sights: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
  crossHair: { position: 'relative', top: 0, left: 0, right: 0, marginHorizontal: 16 },
  errorSnackbar: { position: 'absolute', left: 16, right: 16, bottom: 96 },
});
