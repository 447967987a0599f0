import type { Scan } from '../barcodeScanner/types';
import { withoutPadding } from '../barcodeScanner/withoutPadding';

const SYMBOLOGIES: Readonly<Record<string, string>> = {
  upca: 'UPC A',
  upce: 'UPC E',
  ean13: 'EAN 13',
  ean8: 'EAN 8',
  code39: 'Code 39',
  code128: 'Code 128',
  qr: 'QR Code',
  qrcode: 'QR Code',
  databar: 'DataBar',
  databarexpanded: 'DataBar',
  // The names that handheld scanners give these two.
  datamatrix: 'd',
  pdf417: 'L',
};

/** The eight printed digits of a UPC-E that was read as the twelve it stands for. */
function shortenUpcE(upcA: string) {
  const forms = [
    [/^(\d{3})([0-2])0000(\d{3})(\d)$/, '$1$3$2$4'],
    [/^(\d{4})00000(\d{2})(\d)$/, '$1$23$3'],
    [/^(\d{5})00000(\d)(\d)$/, '$1$24$3'],
    [/^(\d{6})0000([5-9])(\d)$/, '$1$2$3'],
  ] as const;
  const form = forms.find(([pattern]) => pattern.test(upcA));
  return form ? upcA.replace(form[0], form[1]) : upcA;
}

/** Decoders differ: some hand over any UPC as an EAN-13 with a zero in front, iOS under that name without the zero. */
export function toScan(format: string, read: string): Scan {
  const type = SYMBOLOGIES[format.replaceAll('_', '')] ?? format;
  const unpadded = withoutPadding(read);
  if (type === 'UPC E') return { type, value: shortenUpcE(unpadded) };
  if ((type === 'EAN 13' || type === 'UPC A') && unpadded.length === 12)
    return { type: 'UPC A', value: unpadded };
  // The browser's decoder brackets the identifiers of a GS1 code.
  return { type, value: type === 'DataBar' ? read.replace(/[()]/g, '') : read };
}
