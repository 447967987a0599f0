/*
 * Holds the names and types that the tool's screens share: storage and store keys, colours, screen
 * names and the parameters of each route.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { ColorScale } from '@velmora/xnr-shared-components/theme';

export const REDUX_STORE_KEY = 'vantra';
export const APP_NAME = 'vantra';
/**
 * Answers are kept on the device under this key, so renaming it would lose those already stored.
 * The same holds for the printer's address below.
 */
export const ON_BOARDING_ACK = 'vantra_onBoarding_ack';
export const PRINTER_MAC_ADDRESS = 'PRINTER_MAC_ADDRESS';

export const PrimaryBlue = ColorScale.blue[100];
export const White = ColorScale.white;
export const Black = ColorScale.black;
export const WarningBrown = '#662b0d';

/**
 * The values must equal the keys of `ExceptionRoutes`; `as const` keeps them as literal types, so
 * that `navigate` can check the parameters that go with a name.
 */
export const ScreenName = {
  onBoarding: 'OnBoarding',
  welcome: 'WelcomeScreen',
  training: 'Training',
  noItemFound: 'NoItemFound',
  scannerMacAddress: 'ScannerMacAddress',
  scanner: 'Scanner',
  department: 'Department',
  departments: 'Departments',
  noItemFoundCheckList: 'NoItemFoundCheckList',
} as const;

/** Start times are seconds since the epoch. */
export type ExceptionRoutes = {
  WelcomeScreen: undefined;
  OnBoarding: undefined;
  Training: undefined;
  Departments: undefined;
  Department: { id: number; title: string };
  Scanner: { startTime: number } | undefined;
  ScannerMacAddress: undefined;
  NoItemFound: { sreenStartTime: number };
  NoItemFoundCheckList: undefined;
};

export type ScreenProps<Name extends keyof ExceptionRoutes> = StackScreenProps<ExceptionRoutes, Name>;
/**
 * Narrowed to three members, so that code taking it depends on no more of the navigation object
 * than these.
 */
export type ExceptionNavigation = Pick<
  ScreenProps<'Scanner'>['navigation'],
  'navigate' | 'dispatch' | 'isFocused'
>;
