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

const Types = {
  START_SCAN: 'scanner/start',
  SCANNED: 'scanner/scanned',
  CAMERA_TIMEOUT: 'scanner/cameraTimeout',
  SCANNER_LIST_CHANGED: 'scanner/listChanged',
} as const;

export const ActionCreators = {
  startScan: defineAction(Types.START_SCAN),
  scanned: defineAction(Types.SCANNED, (payload: Scan) => ({ payload })),
  cameraTimeout: defineAction(Types.CAMERA_TIMEOUT),
  scannerListChanged: defineAction(Types.SCANNER_LIST_CHANGED, (payload: readonly string[]) => ({ payload })),
};

export type ScanAction = ActionOf<typeof ActionCreators>;

export function barcodeScanReducer(state: ScanState, action: ScanAction): ScanState {
  switch (action.type) {
    case Types.START_SCAN:
      return { ...state, cameraTimedOut: false };
    case Types.SCANNED:
      return { ...state, scannedValue: action.payload, cameraTimedOut: false };
    case Types.CAMERA_TIMEOUT:
      return { ...state, cameraTimedOut: true };
    case Types.SCANNER_LIST_CHANGED:
      return { ...state, altScannerAvailable: !!findBuiltIn(action.payload) };
    default:
      return state;
  }
}
