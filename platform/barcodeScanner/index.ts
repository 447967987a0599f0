export { KVBarcodeScanner } from './KVBarcodeScanner';
export type { Scan, ScannerConnection, ScannerEvents } from './types';
