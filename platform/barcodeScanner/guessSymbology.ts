/** Keys carry no symbology: the shape of the code tells it. */
export function guessSymbology(code: string) {
  if (/^\d{12}$/.test(code)) return 'UPC A';
  if (/^\d{13}$/.test(code)) return 'EAN 13';
  if (/^0\d{7}$/.test(code)) return 'UPC E';
  if (/^\d{8}$/.test(code)) return 'EAN 8';
  if (/^01\d{14}$/.test(code)) return 'DataBar';
  return 'Code 128';
}
