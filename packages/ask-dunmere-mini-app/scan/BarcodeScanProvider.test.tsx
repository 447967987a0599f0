/*
 * Follows the timeout flag through a scanner's life: set when a started scan runs out, cleared by
 * a read or by the next start.
 */
import { act } from '@testing-library/react-native';
import { XCOVER_PRO_DEVICE } from '@velmora/platform/device';
import { fakeDevice, fakeScanner } from '@velmora/platform/testing';
import { renderMiniApp } from '@velmora/ui-components/testing';
import { BarcodeScanProvider, useBarcodeScanner } from './BarcodeScanProvider';

afterEach(() => jest.useRealTimers());

test('a scan that is started tells when it has read nothing, until the next one', async () => {
  fakeDevice.deviceName = XCOVER_PRO_DEVICE;
  // Reader replaces this on every render, so each expectation sees the latest state and not an old
  // snapshot.
  let scanner = {} as ReturnType<typeof useBarcodeScanner>;
  const Reader = () => {
    scanner = useBarcodeScanner();
    return null;
  };
  await renderMiniApp(() => (
    <BarcodeScanProvider>
      <Reader />
    </BarcodeScanProvider>
  ));
  const startAndWait = async () => {
    await act(() => scanner.api.startScan(3));
    await act(() => jest.advanceTimersByTimeAsync(3000));
  };
  // Comes before the first startScan(3), so that its time limit runs on fake timers and 3000 ms of
  // them use it up.
  jest.useFakeTimers();
  expect(scanner.state).toEqual({ scannedValue: null, altScannerAvailable: true, cameraTimedOut: false });

  await startAndWait();
  expect(scanner.state.cameraTimedOut).toBe(true);

  act(() => fakeScanner.pullTrigger('036000291452'));
  expect(scanner.state).toMatchObject({ scannedValue: { value: '036000291452' }, cameraTimedOut: false });

  await startAndWait();
  await act(() => scanner.api.startScan());
  expect(scanner.state.cameraTimedOut).toBe(false);
});
