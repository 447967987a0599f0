/*
 * Lays a camera scanner with its own header over the current screen and hands each scan to the
 * owner. The owner controls `visible`; a scan does not close the view, and closing, hardware back
 * and a scanner error all go to `onBack`.
 */
import { hardwareBack } from '@velmora/platform/hardwareBack';
import { KVScannerView } from '@velmora/platform/scannerView';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TEXTS } from '../constants/texts';
import { processBarcode, type Scan } from '../services/processBarcode';
import { Header } from './Header';

/**
 * With `shouldProcessBarcode` the scan passes through `processBarcode` first; otherwise the owner
 * gets the raw event.
 */
interface ByodCameraScanProps {
  readonly visible: boolean;
  readonly onScanReceived: (scan: Scan) => void;
  readonly onBack?: () => void;
  readonly testID?: string;
  readonly title?: string;
  readonly shouldProcessBarcode?: boolean;
}

/** Covers its screen. It is no window: iOS refuses one while the sheet or dialog that asked for it is closing. */
export function ByodCameraScan({
  visible,
  onScanReceived,
  onBack,
  testID = '',
  title = TEXTS.SCAN,
  shouldProcessBarcode,
}: ByodCameraScanProps) {
  const [isTorchOn, setIsTorchOn] = useState(false);
  // The component stays mounted while hidden, so the torch state is reset here and the next
  // opening starts dark. The `isTorchOn` check keeps this from repeating.
  if (isTorchOn && !visible) setIsTorchOn(false);

  // Listens only while visible, and what `addListener` returns serves as the cleanup. A new
  // `onBack` function on each render registers the listener anew.
  useEffect(() => {
    if (!visible) return;
    return hardwareBack.addListener(() => {
      onBack?.();
      return true;
    });
  }, [visible, onBack]);

  // Must stay below the hooks, which have to run on every render.
  if (!visible) return null;
  return (
    <View testID={testID} accessibilityViewIsModal style={styles.overlay}>
      <Header
        title={title}
        enableClose
        customGoBack={() => onBack?.()}
        enableFlash
        isFlashOn={isTorchOn}
        onFlash={() => setIsTorchOn(!isTorchOn)}
      />
      <KVScannerView
        style={styles.camera}
        isTorchOn={isTorchOn}
        config={{ guidanceViewEnabled: true }}
        onScanReceived={({ nativeEvent }) =>
          onScanReceived(shouldProcessBarcode ? processBarcode(nativeEvent) : nativeEvent)
        }
        onScanError={() => onBack?.()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', inset: 0, zIndex: 2 },
  camera: { flex: 1 },
});
