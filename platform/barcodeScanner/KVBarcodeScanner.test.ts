/*
 * Checks that connections switch on and off independently though they share one watch on the keys,
 * and that padded codes are shortened. Each test disables what it enabled, because the count of
 * enabled connections outlives a test.
 */
import { fakeScanner } from '../testing';
import { KVBarcodeScanner } from '.';

function aListeningApp() {
  const scanner = KVBarcodeScanner.connect();
  const heard = jest.fn();
  scanner.addListener('scanned', heard);
  scanner.enable();
  return { scanner, heard };
}

test('one mini app that switches the scanner off does not silence another', () => {
  const first = aListeningApp();
  const second = aListeningApp();

  first.scanner.disable();
  // The repeat must not lower the shared count again: it stays at 1, for the second app.
  first.scanner.disable();
  fakeScanner.pullTrigger('036000291452');

  expect(first.heard).not.toHaveBeenCalled();
  expect(second.heard.mock.calls).toEqual([[{ value: '036000291452', type: 'UPC A' }]]);

  second.scanner.disable();
  expect(fakeScanner.isListening()).toBe(false);
});

test('a UPC-A that the scanner pads to 13 digits comes as the camera reads it', () => {
  const { scanner, heard } = aListeningApp();
  fakeScanner.pullTrigger('0400000000010');
  expect(heard).toHaveBeenCalledWith({ value: '400000000010', type: 'UPC A' });
  scanner.disable();
});
