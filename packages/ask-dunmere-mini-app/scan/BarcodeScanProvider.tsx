/*
 * Connects the hardware scanner to React. Scanner events become actions, a reducer folds them into
 * the scan state, and a context hands that state and the scanner's functions to the components
 * below. Enabling and disabling follow the focus of the surrounding screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { KVBarcodeScanner, type ScannerConnection } from '@velmora/platform/barcodeScanner';
import { createContext, type ReactNode, useContext, useEffect, useMemo, useReducer } from 'react';
import {
  ActionCreators,
  type BarcodeScannerType,
  BarcodeScannerTypes,
  barcodeScanReducer,
  findBuiltIn,
  initialState,
  type ScanAction,
  type ScanState,
} from './scanState';

/** Prefers a built-in scanner to the camera, unless the camera is asked for. */
async function setScannerToType(scanner: ScannerConnection, type: BarcodeScannerType) {
  // With Laser, the list ['Camera Scanner', 'Internal'] selects 'Internal', while a list of the
  // camera alone changes nothing. With Camera the list is not even asked for.
  const builtIn = type === BarcodeScannerTypes.Laser && findBuiltIn(await scanner.getScannerList());
  if (builtIn) await scanner.setScanner(builtIn);
}

/** Listens to the scanner's events, and gives all that it can do. It hears scans only while enabled. */
function connectBarcodeScanner(dispatch: (action: ScanAction) => void, type: BarcodeScannerType) {
  const scanner = KVBarcodeScanner.connect();
  const subscriptions = [
    scanner.addListener('scanned', scan => dispatch(ActionCreators.scanned(scan))),
    scanner.addListener('cameraScannerTimedOut', () => dispatch(ActionCreators.cameraTimeout())),
    scanner.addListener('scannerListChanged', names => {
      dispatch(ActionCreators.scannerListChanged(names));
      void setScannerToType(scanner, type);
    }),
  ];
  // The spread comes first, so that the functions below take precedence over scanner members of
  // the same name.
  return {
    ...scanner,
    async getScannerList() {
      const names = await scanner.getScannerList();
      dispatch(ActionCreators.scannerListChanged(names));
      return names;
    },
    // Clears the flag before the scan starts, so that a timeout of this scan cannot be wiped out
    // by its own start.
    startScan(timeout?: number) {
      dispatch(ActionCreators.startScan());
      return scanner.startScan(timeout);
    },
    disconnect() {
      scanner.disable();
      for (const subscription of subscriptions) subscription.remove();
    },
  };
}

interface ScanContextValue {
  readonly state: ScanState;
  readonly api: ReturnType<typeof connectBarcodeScanner>;
}

const ScanContext = createContext<ScanContextValue | null>(null);

export function useBarcodeScanner() {
  const context = useContext(ScanContext);
  if (!context) throw new Error('The scanner is there only below a BarcodeScanProvider');
  return context;
}

interface Props {
  readonly autoSetScannerType?: BarcodeScannerType;
  readonly children: ReactNode;
}

/** Holds the hardware scanner's last read. A mini app that opens above the assistant has the scanner to itself. */
export function BarcodeScanProvider({ autoSetScannerType = BarcodeScannerTypes.Laser, children }: Props) {
  const [state, dispatch] = useReducer(barcodeScanReducer, initialState);
  const api = useMemo(() => connectBarcodeScanner(dispatch, autoSetScannerType), [autoSetScannerType]);
  const isFocused = useIsFocused();

  useEffect(() => {
    // Nothing to undo here: the cleanup of the focused run has already disabled the scanner when
    // focus was lost.
    if (!isFocused) return;
    api.enable();
    return api.disable;
  }, [api, isFocused]);

  // Keeps the same object until state or api changes, so that a re-render of the provider alone
  // does not re-render every consumer.
  const value = useMemo(() => ({ state, api }), [state, api]);
  return <ScanContext value={value}>{children}</ScanContext>;
}
