/*
 * Checks which reads the view passes on, what it shows for a refused camera, and how `toScan`
 * evens out the names and digits of decoders. The tests of the view play the camera through
 * `fakeScanner`; the table of codes calls `toScan` directly.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeScanner } from '../testing';
import { KVScannerView } from '.';
import { toScan } from './toScan';

// Fake timers left on would reach into the tests that follow.
afterEach(() => jest.useRealTimers());

test('reads are throttled, and none is reported while detection is off', () => {
  jest.useFakeTimers();
  const values: string[] = [];
  const view = (isDetectionEnabled: boolean) => (
    <KVScannerView
      isDetectionEnabled={isDetectionEnabled}
      config={{ throttleIntervalInMillis: 5000 }}
      onScanReceived={({ nativeEvent }) => values.push(nativeEvent.value)}
    />
  );
  render(view(false));
  // A read while detection is off must not start the throttle either, or `first` would be
  // swallowed.
  fakeScanner.showToCamera('off');
  screen.rerender(view(true));
  fakeScanner.showToCamera('first');
  // The limit is exact: after 4999 ms a read is still dropped, after 5000 ms it passes.
  jest.advanceTimersByTime(4999);
  fakeScanner.showToCamera('too soon');
  jest.advanceTimersByTime(1);
  fakeScanner.showToCamera('second');

  expect(values).toEqual(['first', 'second']);
});

test('with the throttle on repeats only, two codes in view are each reported once in its time', () => {
  jest.useFakeTimers();
  const values: string[] = [];
  render(
    <KVScannerView
      config={{ throttleIntervalInMillis: 10_000, throttlesRepeatsOnly: true }}
      onScanReceived={({ nativeEvent }) => values.push(nativeEvent.value)}
    />,
  );

  // `label` passes at 0 s and holds `item` back for the default second, so `item` passes at 1 s.
  // At 10 s `label` has waited its full time, but `item` only 9 s.
  for (let second = 0; second <= 10; second++) {
    fakeScanner.showToCamera('label');
    fakeScanner.showToCamera('item');
    jest.advanceTimersByTime(1000);
  }

  expect(values).toEqual(['label', 'item', 'label']);
});

test('a refused camera is explained in place, and can be tried again', () => {
  const onScanError = jest.fn();
  render(<KVScannerView onScanError={onScanError} />);

  act(() => fakeScanner.breakCamera('refused'));
  expect(screen.getByText('Camera access is off')).toBeVisible();
  expect(onScanError).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('Try again'));
  expect(fakeScanner.isCameraOpen()).toBe(true);
});

// The long UPC-E rows each take another way of shortening. 012300000451, for one, splits into
// 0123, five zeros, 45 and 1, and becomes 01234531. Code 128 keeps its leading zero, for there it
// is part of the content.
test.each([
  ['ean_13', '0036000291452', 'UPC A', '036000291452'],
  ['ean13', '036000291452', 'UPC A', '036000291452'],
  ['ean13', '4006381333931', 'EAN 13', '4006381333931'],
  ['upc_e', '04252614', 'UPC E', '04252614'],
  ['upc_e', '0042100005264', 'UPC E', '04252614'],
  ['upc_e', '0012300000451', 'UPC E', '01234531'],
  ['upc_e', '0012340000053', 'UPC E', '01234543'],
  ['upc_e', '0012345000065', 'UPC E', '01234565'],
  ['code_128', '0123456789012', 'Code 128', '0123456789012'],
  ['databar', '(01)00036000291452', 'DataBar', '0100036000291452'],
])('a read of %s %s is the same on every device', (format, read, type, value) => {
  expect(toScan(format, read)).toEqual({ type, value });
});
