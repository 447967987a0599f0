/*
 * Maps root routes to components whose code is imported when first needed, which keeps it out of
 * the start. RootNav mounts its screens from this table, and loadScreen can fetch one ahead of
 * showing it.
 */
import { lazyScreen } from '@velmora/shared-navigation';
import type { RootRoute } from './rootRoutes';

/**
 * The three permission screens live in one module, and a repeated import() of it yields the same
 * module, so the first of them to load brings the others along.
 */
const permissionScreens = () => import('../permissions/PermissionScreens');

/** Only the sign-in screen comes with the start. Route "main" loads what is behind it by itself. */
export const rootScreens = {
  'Core.TermsOfUse': lazyScreen(
    async () => (await import('../termsOfUse/TermsOfUseScreen')).TermsOfUseScreen,
  ),
  'Core.PermissionsWelcome': lazyScreen(async () => (await permissionScreens()).WelcomeScreen),
  'Core.PermissionsLocation': lazyScreen(async () => (await permissionScreens()).LocationScreen),
  'Core.PermissionsNotifications': lazyScreen(async () => (await permissionScreens()).NotificationsScreen),
  'Core.CreatePINScreen': lazyScreen(async () => (await import('../pin/CreatePinScreen')).CreatePinScreen),
  'Core.ErrorScreen': lazyScreen(async () => (await import('../signIn/ErrorScreen')).ErrorScreen),
  PinAccessScreen: lazyScreen(async () => (await import('../pin/PinAccess')).PinAccess),
  'Core.BiometricModal': lazyScreen(
    async () => (await import('../biometrics/BiometricModal')).BiometricModal,
  ),
  'Core.AlertModal': lazyScreen(async () => (await import('./AlertModal')).AlertModal),
  'Core.LanguageModal': lazyScreen(async () => (await import('../language/LanguageModal')).LanguageModal),
  OnvessaMiniApp: lazyScreen(async () => (await import('@velmora/onvessa-mini-app')).default),
  'Core.appBlock': lazyScreen(
    async () => (await import('../appBlocking/AppBlockingScreen')).AppBlockingScreen,
  ),
} satisfies Partial<Record<RootRoute, unknown>>;

/**
 * Follows the table: a new entry becomes a valid LazyRoute by itself, while `satisfies` rejects
 * keys that are not root routes.
 */
export type LazyRoute = keyof typeof rootScreens;

/** Never fails: a screen that could not be loaded keeps trying once it is shown. */
export async function loadScreen(route: LazyRoute) {
  // The outcome is swallowed, so a caller cannot tell a failed load from a good one and simply
  // goes on.
  await rootScreens[route].load().catch(() => {});
}
