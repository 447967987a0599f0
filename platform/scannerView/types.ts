import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Scan } from '../barcodeScanner/types';

export interface ScanEvent {
  readonly nativeEvent: Scan;
}

export interface ScanErrorEvent {
  readonly nativeEvent: { readonly code: string; readonly description: string };
}

/**
 * Exported as `KVScannerView`: the back camera, reading barcodes for as long as it is mounted.
 * It asks for the camera itself. When that is refused or missing it says so in its own place, with a way to try
 * again, and sends no error: screens close on errors, and the person would never learn why.
 */
export interface ScannerViewProps {
  /** True unless given. */
  readonly isDetectionEnabled?: boolean;
  /** Without effect on a camera that has no light. */
  readonly isTorchOn?: boolean;
  readonly config?: {
    readonly crossHairEnabled?: boolean;
    /** The corners of a frame to aim with. */
    readonly guidanceViewEnabled?: boolean;
    /** The least time between two reported reads: a second, unless given. */
    readonly throttleIntervalInMillis?: number;
    /** That time counts for each code by itself; another code is reported after a second. */
    readonly throttlesRepeatsOnly?: boolean;
  };
  /** A short vibration with each reported read. */
  readonly feedback?: { readonly enabled?: boolean };
  /** A UPC-A always comes as "UPC A" with its 12 digits, a UPC-E as "UPC E" with its 8. */
  readonly onScanReceived?: (event: ScanEvent) => void;
  /** The camera was allowed and then failed. */
  readonly onScanError?: (event: ScanErrorEvent) => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly accessibilityLabel?: string;
  /** A screen's own marks over the picture. */
  readonly children?: ReactNode;
}

export type CameraProblem = 'refused' | 'missing' | 'failed';

/** The part that differs between phone and browser: the picture, and every read as the decoder names it. */
export interface CameraProps {
  readonly isTorchOn: boolean;
  readonly onRead: (format: string, value: string) => void;
  readonly onProblem: (problem: CameraProblem, description: string) => void;
}
