/*
 * Pins the encoders to known bit patterns, checks that unusable values give undefined instead of
 * throwing, and fixes the exact path text that pathOf writes.
 */
import { encodeBarcode, encodeQrCode, pathOf } from './modules';

test('eleven digits become a UPC-A with its check digit', () => {
  // Seven modules per digit; the right half uses the inverted patterns. The check digit is 2,
  // since 3 × 14 + 16 = 58 and 2 more make a multiple of 10.
  const left = '0001101 0111101 0101111 0001101 0001101 0001101';
  const right = '1101100 1110100 1100110 1011100 1001110 1101100';
  expect(encodeBarcode('03600029145', 'UPC')).toEqual({
    text: '036000291452',
    modules: `101 ${left} 01010 ${right} 101`.replaceAll(' ', ''),
  });
});

test('a Code 128 is start, characters, check character and stop', () => {
  // The start pattern is left open after 1101, which all three code sets share, so the library may
  // choose the set.
  expect(encodeBarcode('A', 'CODE128')?.modules).toMatch(/^1101\d{7}10100011000\d{11}1100011101011$/);
});

test.each([
  ['too short', '123', 'UPC'],
  ['with a wrong check digit', '036000291453', 'UPC'],
  ['with letters', '0360002914A', 'UPC'],
  ['empty', '', 'CODE128'],
  ['outside the character set', 'año€', 'CODE128'],
] as const)('a value that is %s gives no barcode', (_name, value, format) => {
  expect(encodeBarcode(value, format)).toBeUndefined();
});

test('a QR code starts with its finder pattern; a text too long for one gives none', () => {
  // The eighth column is the light separator beside the finder pattern.
  expect(
    encodeQrCode('Velmora')
      ?.slice(0, 3)
      .map(row => row.slice(0, 8)),
  ).toEqual(['11111110', '10000010', '10111010']);
  expect(encodeQrCode('x'.repeat(5000))).toBeUndefined();
});

test('every dark run is drawn where it stands', () => {
  expect(pathOf(['1101', '0010'])).toBe('M0 0h2v1H0zM3 0h1v1H3zM2 1h1v1H2z');
});
