import { useIsFocused } from '@react-navigation/native';
import { KVBarcodeScanner, type Scan, type ScannerConnection } from '@velmora/platform/barcodeScanner';
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';

export const BarcodeScannerTypes = { Camera: 'Camera Scanner', Laser: 'Laser' } as const;

interface ScanState {
  /** A new record with every read, also of the same code. */
  readonly scannedValue: Scan | null;
  /** The device has a scanner other than its camera. */
  readonly altScannerAvailable: boolean;
}

const initialState: ScanState = { scannedValue: null, altScannerAvailable: false };

const ScanContext = createContext(initialState);

export const useBarcodeScanner = () => useContext(ScanContext);

/** Listens to the scanner, and prefers a built-in one to the camera. Returns the way to stop. */
function connectBarcodeScanner(scanner: ScannerConnection, change: (fields: Partial<ScanState>) => void) {
  const subscriptions = [
    scanner.addListener('scanned', scannedValue => change({ scannedValue })),
    scanner.addListener('scannerListChanged', names => {
      const builtIn = names.find(name => name !== BarcodeScannerTypes.Camera);
      change({ altScannerAvailable: !!builtIn });
      if (builtIn) void scanner.setScanner(builtIn);
    }),
  ];
  scanner.enable();
  return () => {
    scanner.disable();
    for (const subscription of subscriptions) subscription.remove();
  };
}

/** Holds the hardware scanner's last read. A mini app that opens above the assistant has the scanner to itself. */
export function BarcodeScanProvider({ children }: { readonly children: ReactNode }) {
  const [state, setState] = useState(initialState);
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    return connectBarcodeScanner(KVBarcodeScanner.connect(), fields =>
      setState(old => ({ ...old, ...fields })),
    );
  }, [isFocused]);

  return <ScanContext value={state}>{children}</ScanContext>;
}
