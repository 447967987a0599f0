import JsBarcode from 'jsbarcode';
import { encode } from 'uqr';

export type BarcodeFormat = 'UPC' | 'CODE128';

/** The bars ("1") and spaces ("0") of a value and the text under them; nothing if the format cannot hold it. */
export function encodeBarcode(value: string, format: BarcodeFormat) {
  const result: { encodings?: { data: string; text?: string }[] } = {};
  // With a `valid` handler the library reports a bad value instead of throwing.
  JsBarcode(result, value, { format, flat: true, valid: () => {} });
  if (!value || !result.encodings?.length) return undefined;
  return {
    modules: result.encodings.map(({ data }) => data).join(''),
    text: result.encodings.map(({ text }) => text).join(''),
  };
}

/** The rows of a QR code; nothing for a text that is empty or too long for one. */
export function encodeQrCode(value: string) {
  if (!value) return undefined;
  try {
    return encode(value, { ecc: 'M', border: 0 }).data.map(row => row.map(Number).join(''));
  } catch {
    return undefined;
  }
}

/** One path for all dark runs, a module being one unit wide and a row one unit high. */
export const pathOf = (rows: readonly string[]) =>
  rows
    .flatMap((row, y) =>
      [...row.matchAll(/1+/g)].map(({ 0: run, index }) => `M${index} ${y}h${run.length}v1H${index}z`),
    )
    .join('');
