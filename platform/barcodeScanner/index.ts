export { KVBarcodeScanner } from './KVBarcodeScanner';
export type { Scan, ScannerConnection, ScannerEvents } from './types';
export { watchField } from './watchField';
