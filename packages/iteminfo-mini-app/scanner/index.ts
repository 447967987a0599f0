// Other mini apps import this entry point, so it brings no screens or state with it.
export { barcodeTypeMap } from './barcodeTypeMap';
export { type ScanListener, ScannerHelper } from './ScannerHelper';
