/*
 * Types the root navigator's routes, each name with the parameters it accepts, as the base for the
 * navigator, the lazy screens and the props of the screens.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import type { PinFlow } from '@velmora/ui-components/lockScreen';

/**
 * PinAccess treats a missing flow as ENTRY, but navigationLock recognises an entry prompt by the
 * explicit value.
 */
type PinParams = { readonly flow?: PinFlow } | undefined;

export type RootRoutes = {
  login: undefined;
  'Core.TermsOfUse': undefined;
  'Core.PermissionsWelcome': undefined;
  'Core.PermissionsLocation': undefined;
  'Core.PermissionsNotifications': undefined;
  'Core.CreatePINScreen': undefined;
  'Core.ErrorScreen': undefined;
  PinAccessScreen: PinParams;
  'Core.PinAccessModal': PinParams;
  'Core.BiometricModal': undefined;
  'Core.AlertModal':
    | { readonly title?: string; readonly message?: string; readonly buttonText?: string }
    | undefined;
  'Core.LanguageModal': undefined;
  main: undefined;
  OnvessaMiniApp: undefined;
  'Core.appBlock': undefined;
};

export type RootRoute = keyof RootRoutes;

export type RootScreenProps<Route extends RootRoute> = StackScreenProps<RootRoutes, Route>;
