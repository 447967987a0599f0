/*
 * Builds the app's outermost stack. A selector on the store decides which of two lists of screens
 * it holds: the blocking screen alone, or the full way from sign-in through terms, permissions and
 * PIN to main. The full list also holds the modals that open above these. Main is wrapped so that
 * what it contains can tell when a lock or a sign-out covers it.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { useSelector } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import { getIsAppAccessible } from './appBlocking/appAccess';
import { biometricModal } from './biometrics/routes';
import { languageModal } from './language/routes';
import { useIsLeaving } from './main/outbox/LeavingPrompt';
import { UserRootNav } from './main/UserRootNav';
import { honourLock, useIsLocked } from './navigation/navigationLock';
import {
  backButtonOnlyHeaderProps,
  commonModalHeaderProps,
  hideSplashScreenListeners,
  modalTransitionOptions,
  pinScreenTransitionOptions,
  renderHeaderCloseImage,
} from './navigation/options';
import { rootLayout } from './navigation/rootLayout';
import type { RootRoutes } from './navigation/rootRoutes';
import { rootScreen } from './navigation/rootScreen';
import { locationScreen, notificationsScreen, welcomeScreen } from './permissions/routes';
import { createPinScreen, pinAccessScreen } from './pin/routes';
import { AuthenticatorView } from './signIn/AuthenticatorView';
import { errorScreen, guestTour } from './signIn/routes';
import { termsOfUseScreen } from './termsOfUse/routes';
import { useTexts } from './texts';

const { Navigator, Screen } = createStack<RootRoutes>(honourLock);

const screenOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  headerMode: 'screen',
  // In the browser a card would otherwise grow with its content, and the page would scroll in its place.
  cardStyle: { flex: 1 },
};
const headerless: StackNavigationOptions = { headerShown: false };
/**
 * The animation type counts when a screen replaces another: with 'push' the new one slides in as a
 * step forward, while the login screen's 'pop' looks like a step back.
 */
const entered: StackNavigationOptions = { ...headerless, animationTypeForReplace: 'push' };
const permissionOptions = { ...backButtonOnlyHeaderProps, headerTintColor: 'black' };

/**
 * The import() keeps the screen's code out of this module's own imports, so it need not be loaded
 * where the app is accessible.
 */
const appBlock = rootScreen(
  'Core.appBlock',
  async () => (await import('./appBlocking/AppBlockingScreen')).AppBlockingScreen,
);
const alertModal = rootScreen(
  'Core.AlertModal',
  async () => (await import('./navigation/AlertModal')).AlertModal,
);

/**
 * Sheets and dialogs are windows of their own, which would stay above the PIN prompt, and on an iPhone keep the
 * question before a sign-out from showing.
 */
function Main() {
  // Either reason alone is enough to count as covered. The PIN prompt is a screen beside main, not
  // within it, so it stands outside this provider.
  const isLocked = useIsLocked();
  const isLeaving = useIsLeaving();
  return (
    <CoveredContext value={isLocked || isLeaving}>
      <UserRootNav />
    </CoveredContext>
  );
}

export function RootNav() {
  // Only the full stack uses the texts, but the hook has to come before the early return: React
  // needs the same hooks in the same order at each render, and accessibility can change between
  // two.
  const t = useTexts();
  const isAccessible = useSelector(getIsAppAccessible);

  if (!isAccessible) {
    return (
      <Navigator screenOptions={screenOptions} layout={rootLayout}>
        <Screen {...appBlock} listeners={hideSplashScreenListeners} options={headerless} />
      </Navigator>
    );
  }

  // The PIN component is listed twice: as pinAccessScreen it enters like a step forward, and as
  // Core.PinAccessModal it has a transition of its own. In the modal, in the biometric one and in
  // main the gesture is off, so that a swipe cannot take them away. Login has no splash listeners,
  // because the sign-in screen takes the splash down itself.
  return (
    <Navigator screenOptions={screenOptions} layout={rootLayout}>
      <Screen
        name="login"
        component={AuthenticatorView}
        options={{ ...headerless, animationTypeForReplace: 'pop' }}
      />
      <Screen {...termsOfUseScreen} listeners={hideSplashScreenListeners} options={entered} />
      <Screen {...welcomeScreen} listeners={hideSplashScreenListeners} options={permissionOptions} />
      <Screen {...locationScreen} options={permissionOptions} />
      <Screen {...notificationsScreen} options={permissionOptions} />
      <Screen
        {...createPinScreen}
        listeners={hideSplashScreenListeners}
        options={backButtonOnlyHeaderProps}
      />
      <Screen
        {...errorScreen}
        options={{
          ...modalTransitionOptions,
          ...commonModalHeaderProps,
          headerShown: true,
          title: t('navigation.signInFailed'),
          headerBackImage: renderHeaderCloseImage,
        }}
      />
      <Screen {...pinAccessScreen} listeners={hideSplashScreenListeners} options={entered} />
      <Screen
        name="Core.PinAccessModal"
        component={pinAccessScreen.component}
        options={{ ...pinScreenTransitionOptions, gestureEnabled: false }}
      />
      <Screen {...biometricModal} options={{ ...modalTransitionOptions, gestureEnabled: false }} />
      <Screen {...alertModal} listeners={hideSplashScreenListeners} options={modalTransitionOptions} />
      <Screen {...languageModal} options={modalTransitionOptions} />
      <Screen
        name="main"
        component={Main}
        listeners={hideSplashScreenListeners}
        options={{ ...entered, gestureEnabled: false }}
      />
      <Screen {...guestTour} options={headerless} />
    </Navigator>
  );
}
