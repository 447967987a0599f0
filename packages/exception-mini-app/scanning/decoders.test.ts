/*
 * Checks shelfLabelDecode against a table of labels: zero-filled, short, too long, without the
 * '40' prefix, and given as a number.
 */
import { shelfLabelDecode } from './decoders';

// In the fourth row a single zero follows '40', so the check digit is replaced by a zero.
test.each([
  ['400012345678', '12345678'],
  ['401234567890', '123456789'],
  ['4012345', '1234'],
  ['400123456789', '0123456780'],
  ['40012345', '40012345'],
  ['4012345678901', '4012345678901'],
  ['412345678901', '412345678901'],
  [401234567890, '123456789'],
])('the shelf label %s holds the number %s', (label, number) => {
  expect(shelfLabelDecode(label)).toBe(number);
});
