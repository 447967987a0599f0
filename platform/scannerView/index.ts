export { KVScannerView } from './KVScannerView';
export type { ScanErrorEvent, ScanEvent, ScannerViewProps } from './types';
