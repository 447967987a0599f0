/*
 * Draws barcodes and QR codes as one SVG path on white paper. Both components have the value
 * encoded into strings of ones and zeros, return the fallback if that fails, and otherwise let the
 * viewBox scale modules to the wanted size. It also adds the white margin, by starting at a
 * negative offset.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTexts } from '../texts';
import { ColorScale } from '../theme/ColorScale';
import { Subheader } from '../typography/textStyles';
import { type BarcodeFormat, encodeBarcode, encodeQrCode, pathOf } from './modules';

interface CodeProps extends Omit<ViewProps, 'children'> {
  readonly value: string;
  /** Rendered instead when the value cannot be encoded: a code that scans wrong is worse than none. */
  readonly fallback?: ReactNode;
}

export interface BarcodeProps extends CodeProps {
  /** "UPC" is UPC-A: eleven digits, to which the check digit is added, or all twelve. */
  readonly format: BarcodeFormat;
  readonly barWidth?: number;
  readonly height?: number;
}

export interface QrCodeProps extends CodeProps {
  readonly size: number;
}

// Scanners need white around a code, counted in modules.
const BARCODE_QUIET_ZONE = 10;
/**
 * Counted on each of the four sides, as opposed to the barcode's zone, which is left and right
 * only.
 */
const QR_QUIET_ZONE = 4;

export function Barcode({
  value,
  format,
  barWidth = 2,
  height = 50,
  fallback = null,
  style,
  ...others
}: BarcodeProps) {
  // Called before the early return, since hooks have to run in the same order on each render.
  const t = useTexts();
  const code = encodeBarcode(value, format);
  if (!code) return fallback;
  // A UPC-A has 95 modules, so 115 units lie across and the paper is 230 wide at a barWidth of 2.
  // The path is one unit high; preserveAspectRatio "none" stretches it to the height, and also
  // lets the code narrow with the paper when maxWidth cuts in.
  const across = code.modules.length + 2 * BARCODE_QUIET_ZONE;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={t('barcode', { value: code.text })}
      {...others}
      style={[styles.paper, { width: across * barWidth }, style]}
    >
      <Svg
        width="100%"
        height={height}
        viewBox={`${-BARCODE_QUIET_ZONE} 0 ${across} 1`}
        preserveAspectRatio="none"
      >
        <Path d={pathOf([code.modules])} fill={ColorScale.black} />
      </Svg>
      <Subheader style={styles.digits}>{code.text}</Subheader>
    </View>
  );
}

/**
 * The size includes the white margin: a code of 21 rows is drawn 29 units across, so each module
 * gets size / 29. One count serves both directions because the code is square.
 */
export function QrCode({ value, size, fallback = null, style, ...others }: QrCodeProps) {
  const t = useTexts();
  const rows = encodeQrCode(value);
  if (!rows) return fallback;
  const across = rows.length + 2 * QR_QUIET_ZONE;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={t('qrCode')}
      {...others}
      style={[styles.paper, { width: size }, style]}
    >
      <Svg width={size} height={size} viewBox={`${-QR_QUIET_ZONE} ${-QR_QUIET_ZONE} ${across} ${across}`}>
        <Path d={pathOf(rows)} fill={ColorScale.black} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  paper: { maxWidth: '100%', backgroundColor: ColorScale.white },
  digits: { textAlign: 'center', marginTop: 4 },
});
