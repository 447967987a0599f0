/*
 * Builds the root stack, whose set of routes depends on one store value: while the app is not
 * accessible there is just the blocking screen, otherwise sign-in, start-up prompts, PIN routes,
 * modals and the main app. Apart from sign-in and main, the screens come from the lazy table in
 * rootScreens. Actions on this stack pass through the honourLock router override, which can hold
 * or refuse them while the app is locked.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { useSelector } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import { getIsAppAccessible } from '../appBlocking/appAccess';
import { UserRootNav } from '../main/UserRootNav';
import { AuthenticatorView } from '../signIn/AuthenticatorView';
import { useTexts } from '../texts';
import { honourLock, useIsLocked } from './navigationLock';
import {
  backButtonOnlyHeaderProps,
  commonModalHeaderProps,
  hideSplashScreenListeners,
  modalTransitionOptions,
  pinScreenTransitionOptions,
  renderHeaderCloseImage,
} from './options';
import { rootLayout } from './rootLayout';
import type { RootRoutes } from './rootRoutes';
import { type LazyRoute, rootScreens } from './rootScreens';

const { Navigator, Screen } = createStack<RootRoutes>(honourLock);

const screenOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  headerMode: 'screen',
  // In the browser a card would otherwise grow with its content, and the page would scroll in its place.
  cardStyle: { flex: 1 },
};
const headerless: StackNavigationOptions = { headerShown: false };
/**
 * Used for screens that take the place of another by a reset: they come in as if pushed, whereas
 * login uses 'pop' and looks like a step back.
 */
const entered: StackNavigationOptions = { ...headerless, animationTypeForReplace: 'push' };
const permissionOptions = { ...backButtonOnlyHeaderProps, headerTintColor: 'black' };

/**
 * Name and component come from the same key, so a route cannot be mounted with another route's
 * screen.
 */
const lazy = <Route extends LazyRoute>(name: Route) => ({ name, component: rootScreens[name] });
/** For a route that may be the first thing a remembered user sees. */
const first = <Route extends LazyRoute>(name: Route) => ({
  ...lazy(name),
  listeners: hideSplashScreenListeners,
});

/** Sheets and dialogs are windows of their own, which would stay above the PIN prompt. */
function Main() {
  // The hook subscribes to the lock, so the context value follows it as soon as the PIN is asked
  // for or accepted.
  return (
    <CoveredContext value={useIsLocked()}>
      <UserRootNav />
    </CoveredContext>
  );
}

export function RootNav() {
  const t = useTexts();
  const isAccessible = useSelector(getIsAppAccessible);

  // Both branches render Navigator in the same position, so React keeps it mounted and its router
  // fits its state to the new route names. A route of the other set cannot be reset to until that
  // has happened, which is what waitForRoute is for.
  if (!isAccessible) {
    return (
      <Navigator screenOptions={screenOptions} layout={rootLayout}>
        <Screen {...first('Core.appBlock')} options={headerless} />
      </Navigator>
    );
  }

  // The first route listed, login, is the initial one. 'Core.PinAccessModal' reuses the
  // PinAccessScreen component under its own name, because the lock looks for that name to tell
  // what lies above the prompt; its gesture is off so that a swipe cannot close it.
  return (
    <Navigator screenOptions={screenOptions} layout={rootLayout}>
      <Screen
        name="login"
        component={AuthenticatorView}
        options={{ ...headerless, animationTypeForReplace: 'pop' }}
      />
      <Screen {...first('Core.TermsOfUse')} options={entered} />
      <Screen {...first('Core.PermissionsWelcome')} options={permissionOptions} />
      <Screen {...lazy('Core.PermissionsLocation')} options={permissionOptions} />
      <Screen {...lazy('Core.PermissionsNotifications')} options={permissionOptions} />
      <Screen {...first('Core.CreatePINScreen')} options={backButtonOnlyHeaderProps} />
      <Screen
        {...lazy('Core.ErrorScreen')}
        options={{
          ...modalTransitionOptions,
          ...commonModalHeaderProps,
          headerShown: true,
          title: t('navigation.signInFailed'),
          headerBackImage: renderHeaderCloseImage,
        }}
      />
      <Screen {...first('PinAccessScreen')} options={entered} />
      <Screen
        name="Core.PinAccessModal"
        component={rootScreens.PinAccessScreen}
        options={{ ...pinScreenTransitionOptions, gestureEnabled: false }}
      />
      <Screen
        {...lazy('Core.BiometricModal')}
        options={{ ...modalTransitionOptions, gestureEnabled: false }}
      />
      <Screen {...first('Core.AlertModal')} options={modalTransitionOptions} />
      <Screen {...lazy('Core.LanguageModal')} options={modalTransitionOptions} />
      <Screen
        name="main"
        component={Main}
        listeners={hideSplashScreenListeners}
        options={{ ...entered, gestureEnabled: false }}
      />
      <Screen {...lazy('OnvessaMiniApp')} options={headerless} />
    </Navigator>
  );
}
