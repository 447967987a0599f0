import { type ActionOf, defineAction } from '@velmora/global-store';
import type { Scan } from '@velmora/platform/barcodeScanner';

export const BarcodeScannerTypes = { Camera: 'Camera Scanner', Laser: 'Laser' } as const;
export type BarcodeScannerType = (typeof BarcodeScannerTypes)[keyof typeof BarcodeScannerTypes];

/** The first scanner that is built into the device. */
export const findBuiltIn = (names: readonly string[]) =>
  names.find(name => name !== BarcodeScannerTypes.Camera);

export interface ScanState {
  /** A new record with every read, also of the same code. */
  readonly scannedValue: Scan | null;
  /** The device has a scanner other than its camera. */
  readonly altScannerAvailable: boolean;
  /** A scan that was started has read nothing in time. */
  readonly cameraTimedOut: boolean;
}

export const initialState: ScanState = {
  scannedValue: null,
  altScannerAvailable: false,
  cameraTimedOut: false,
};

export const ActionCreators = {
  startScan: defineAction('scanner/start'),
  scanned: defineAction('scanner/scanned', (payload: Scan) => ({ payload })),
  cameraTimeout: defineAction('scanner/cameraTimeout'),
  scannerListChanged: defineAction('scanner/listChanged', (payload: readonly string[]) => ({ payload })),
};

export type ScanAction = ActionOf<typeof ActionCreators>;

export function barcodeScanReducer(state: ScanState, action: ScanAction): ScanState {
  switch (action.type) {
    case 'scanner/start':
      return { ...state, cameraTimedOut: false };
    case 'scanner/scanned':
      return { ...state, scannedValue: action.payload, cameraTimedOut: false };
    case 'scanner/cameraTimeout':
      return { ...state, cameraTimedOut: true };
    case 'scanner/listChanged':
      return { ...state, altScannerAvailable: !!findBuiltIn(action.payload) };
    default:
      return state;
  }
}
