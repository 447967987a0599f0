/*
 * Turns codes from the scan keys into events for any number of connections. A code loses its
 * padding, gets a symbology and goes through one shared signal to the emitter of each enabled
 * connection. The shared count starts the key watch with the first of them and stops it with the
 * last.
 */
import { device } from '../device';
import { XCOVER_PRO_DEVICE } from '../device/companyDevices';
import { createEmitter, createSignal } from '../emitter';
import { scanKeys } from '../scanKeys';
import { guessSymbology } from './guessSymbology';
import type { Scan, ScannerConnection, ScannerEvents } from './types';
import { withoutPadding } from './withoutPadding';

const CAMERA = 'Camera Scanner';
const IMAGER = '2D Barcode Imager';

const scans = createSignal<Scan>();
let enabledCount = 0;
let stopKeys: (() => void) | undefined;

/** The keys are watched for as long as any connection is enabled. */
function listenToScans(listener: (scan: Scan) => void) {
  const stop = scans.listen(listener);
  // Compares the count before the increase: 0 to 1 starts the watch, 1 to 2 leaves the running one
  // alone.
  if (enabledCount++ === 0)
    stopKeys = scanKeys.listen(code => {
      const value = withoutPadding(code);
      scans.send({ value, type: guessSymbology(value) });
    });
  return () => {
    stop();
    if (--enabledCount === 0) stopKeys?.();
  };
}

async function getScannerList() {
  // A failed name lookup counts as an unknown device, which leaves the camera alone in the list.
  const name = await device.getDeviceName().catch(() => '');
  return name === XCOVER_PRO_DEVICE ? [CAMERA, IMAGER] : [CAMERA];
}

function connect(): ScannerConnection {
  const events = createEmitter<keyof ScannerEvents, ScannerEvents[keyof ScannerEvents]>();
  let stopScans: (() => void) | undefined;
  let deadline: ReturnType<typeof setTimeout> | undefined;

  void getScannerList().then(names => events.emit('scannerListChanged', names));

  return {
    getScannerList,

    async setScanner(name) {
      if (name !== CAMERA && name !== IMAGER) console.warn(`There is no scanner named "${name}"`);
    },

    enable() {
      // Enabling twice still registers and counts once, so a single disable undoes it.
      stopScans ??= listenToScans(scan => {
        clearTimeout(deadline);
        events.emit('scanned', { ...scan });
      });
    },

    disable() {
      clearTimeout(deadline);
      stopScans?.();
      stopScans = undefined;
    },

    async startScan(timeout = 10) {
      clearTimeout(deadline);
      // A disabled connection gets no deadline, so enable has to come before startScan. A scan, a
      // disable or another startScan clears it.
      if (stopScans)
        deadline = setTimeout(() => events.emit('cameraScannerTimedOut', undefined), timeout * 1000);
    },

    mockScan: (scan: Scan | string, type: string = '') =>
      scans.send(typeof scan === 'string' ? { value: scan, type } : scan),

    addListener: events.addListener as ScannerConnection['addListener'],
  };
}

export const KVBarcodeScanner = { connect };
