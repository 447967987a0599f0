/*
 * Holds the store key, route names and colours that the screens share. ROUTES has the strings to
 * navigate with and ShelfRoutes the parameters they take, so a route must be spelled the same in
 * both.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import type { Scan } from '@velmora/platform/barcodeScanner';

export { CountryCode, Environment, UserDomain } from '@velmora/env/enumerations';

export const REDUX_STORE_KEY = 'shelf-availability';
export const ANALTYICS_LOG_KEY = 'shelf_availability';

export const ROUTES = { home: 'Home', scanOuts: 'ScanOuts' } as const;

export type ShelfRoutes = {
  Home: undefined;
  /** With what was scanned on the home screen. */
  ScanOuts: { scannedValue: Scan } | undefined;
};

/**
 * Types navigation and route for one screen, by its name.
 */
export type ScreenProps<Name extends keyof ShelfRoutes> = StackScreenProps<ShelfRoutes, Name>;

export const COLORS = {
  black: '#000000',
  white: '#ffffff',
  grayBackground: '#f8f8f8',
  blue: '#0071dc',
  green: '#2a8703',
  textBlack: '#2e2f32',
  textGray: '#74767c',
  divider: '#f1f1f2',
} as const;
