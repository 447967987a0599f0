import { type BarcodeSettings, CameraView, Camera as ExpoCamera } from 'expo-camera';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CameraProps } from './types';

const SETTINGS: BarcodeSettings = {
  barcodeTypes: ['upc_a', 'upc_e', 'ean13', 'ean8', 'code39', 'code128', 'qr', 'datamatrix', 'pdf417'],
};

// Android covers the app to ask, even for what is granted.
const isCameraAllowed = async () =>
  (await ExpoCamera.getCameraPermissionsAsync()).granted ||
  (await ExpoCamera.requestCameraPermissionsAsync()).granted;

export function Camera({ isTorchOn, onRead, onProblem }: CameraProps) {
  const [isAllowed, setAllowed] = useState(false);
  const report = useEffectEvent(onProblem);

  useEffect(() => {
    let shown = true;
    isCameraAllowed().then(
      allowed => shown && (allowed ? setAllowed(true) : report('refused', 'The camera was not allowed')),
      error => shown && report('missing', String(error)),
    );
    return () => {
      shown = false;
    };
  }, []);

  if (!isAllowed) return null;
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      enableTorch={isTorchOn}
      barcodeScannerSettings={SETTINGS}
      // On Android `data` is worded for people, and may leave out a part.
      onBarcodeScanned={({ type, data, raw }) => onRead(type, raw || data)}
      // It is how a device without a camera shows, too.
      onMountError={({ message }) => onProblem('missing', message)}
    />
  );
}
