export interface Scan {
  readonly value: string;
  /** The symbology: "UPC A", "UPC E", "EAN 13", "EAN 8", "Code 39", "Code 128", "QR Code"… */
  readonly type: string;
}

export interface ScannerEvents {
  scanned: Scan;
  /** Sent once after connecting, with the names that `getScannerList` gives. */
  scannerListChanged: readonly string[];
  /** A scan that `startScan` began read nothing in time. */
  cameraScannerTimedOut: undefined;
}

/**
 * One mini app's use of the scanner that is built into a handheld, from `KVBarcodeScanner.connect()`.
 * Each connection is switched by itself: it starts disabled, and hears scans only while enabled.
 */
export interface ScannerConnection {
  /** "Camera Scanner", and on a company handheld "2D Barcode Imager" too. */
  getScannerList(): Promise<string[]>;
  /** A scanner that acts as a keyboard needs no choosing: the name is only checked. */
  setScanner(name: string): Promise<void>;
  enable(): void;
  disable(): void;
  /** Waits this many seconds for a scan. The trigger is the person's to pull. */
  startScan(timeout?: number): Promise<void>;
  /** Injects a scan as if it had been read. */
  mockScan(scan: Scan): void;
  mockScan(value: string, type: string): void;
  addListener<Name extends keyof ScannerEvents>(
    name: Name,
    listener: (event: ScannerEvents[Name]) => void,
  ): { remove(): void };
}
