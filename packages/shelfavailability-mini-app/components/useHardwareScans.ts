import { useIsFocused } from '@react-navigation/native';
import { ScannerHelper } from '@velmora/iteminfo-mini-app/scanner';
import type { Scan } from '@velmora/platform/barcodeScanner';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { useEffect, useEffectEvent, useState } from 'react';

/**
 * The handheld's scanner, for as long as the screen is on top and the app in front. Also outside the store network:
 * a store's slow Wi-Fi is taken for that, and what was scanned there would be lost.
 */
export function useHardwareScans(onScan: (scan: Scan) => void) {
  const [helper] = useState(() => new ScannerHelper());
  const [isActive, setActive] = useState(true);
  const isFocused = useIsFocused();
  const isOn = isFocused && isActive;
  const hear = useEffectEvent(onScan);

  useAppStateChange({ onForeground: () => setActive(true), onBackground: () => setActive(false) });

  useEffect(() => {
    if (!isOn) return;
    const subscription = helper.addListener(scan => hear(scan));
    helper.enableScanning();
    return () => {
      subscription.remove();
      helper.disableScanning();
    };
  }, [isOn, helper]);
}
