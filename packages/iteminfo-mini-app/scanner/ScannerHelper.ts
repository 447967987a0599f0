import { KVBarcodeScanner, type Scan } from '@velmora/platform/barcodeScanner';

export type ScanListener = (scan: Scan) => void;

const PREFERRED_SCANNER = '2D Barcode Imager';

/** One mini app's use of the handheld's scanner. Each instance is switched on and off by itself. */
export class ScannerHelper {
  isEnabled = false;
  /** While it is set, it receives every scan in place of the others. */
  private customerListenerCallBack?: ScanListener;
  private readonly barcodeEmitter = KVBarcodeScanner.connect();

  constructor() {
    // Without a choice the device keeps its default scanner.
    this.setUpScanner().catch(() => {});
  }

  async setUpScanner() {
    await this.setScanner(await this.barcodeEmitter.getScannerList());
  }

  async setScanner(list: readonly string[]) {
    const name = list.includes(PREFERRED_SCANNER) ? PREFERRED_SCANNER : list[0];
    if (name) await this.barcodeEmitter.setScanner(name);
  }

  enableScanning() {
    this.isEnabled = true;
    this.barcodeEmitter.enable();
  }

  disableScanning() {
    this.isEnabled = false;
    this.barcodeEmitter.disable();
    this.removeCustomListenerCallBack();
  }

  /** The listener hears only scans that have a value. */
  addListener(listener: ScanListener, override = false) {
    if (override) this.customerListenerCallBack = listener;
    return this.barcodeEmitter.addListener('scanned', scan => this.processScan(scan, listener));
  }

  removeCustomListenerCallBack() {
    this.customerListenerCallBack = undefined;
  }

  async startScan(timeout = 10) {
    if (this.isEnabled) await this.barcodeEmitter.startScan(timeout);
  }

  mockScan(value: string) {
    this.barcodeEmitter.mockScan(value, 'mockScan');
  }

  private processScan(scan: Scan, listener: ScanListener) {
    if (scan.value) (this.customerListenerCallBack ?? listener)(scan);
  }
}
