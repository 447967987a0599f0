/*
 * Draws an item's barcode: UPC for up to 11 characters, CODE128 for longer values, and nothing for
 * an empty value or the "none" text.
 */
import { Barcode } from '@velmora/xnr-shared-components/codes';
import { TEXTS } from '../constants/texts';
import { AnimatedLoaderFill } from './AnimatedLoaderFill';

/** Without its check digit, which the symbol adds. */
const UPC_A_DIGITS = 11;

interface ItemBarcodeProps {
  readonly isLoading?: boolean;
  readonly barcodeValue: string;
}

export function ItemBarcode({ isLoading, barcodeValue }: ItemBarcodeProps) {
  if (isLoading) return <AnimatedLoaderFill style={{ height: 60 }} />;
  if (!barcodeValue || barcodeValue === TEXTS.NONE) return null;
  // Short values are filled up from the left: "4011" becomes "00000004011".
  if (barcodeValue.length <= UPC_A_DIGITS)
    return <Barcode format="UPC" value={barcodeValue.padStart(UPC_A_DIGITS, '0')} barWidth={1.2} />;
  // Longer values get thinner bars: 12 characters give about 1.25, and from 37 on the floor of 0.5
  // holds.
  const barWidth = Math.max(0.5, 1.6248 - 0.00284 * 11 * barcodeValue.length);
  return <Barcode format="CODE128" value={barcodeValue} barWidth={barWidth} />;
}
