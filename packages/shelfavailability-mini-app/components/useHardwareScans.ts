import { useIsFocused } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { ScannerHelper } from '@velmora/iteminfo-mini-app/scanner';
import type { Scan } from '@velmora/platform/barcodeScanner';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { useEffect, useEffectEvent, useState } from 'react';
import { GlobalSelectors } from '../state/globalSelectors';

/** The handheld's scanner, on the store network, for as long as the screen is on top and the app in front. */
export function useHardwareScans(onScan: (scan: Scan) => void) {
  const [helper] = useState(() => new ScannerHelper());
  const [isActive, setActive] = useState(true);
  const isFocused = useIsFocused();
  const isByod = useSelector(GlobalSelectors.getIsByod);
  const isOn = isFocused && isActive && !isByod;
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
