import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { getSharedConfig } from '@velmora/env';
import {
  appConfigActions,
  getStore,
  initEnv,
  type SSOUser,
  type StoreConfiguration,
  StoreProvider,
  ssoActions,
  storeConfigActions,
} from '@velmora/global-store';
import { restartStore } from '@velmora/global-store/testing';
import { playNetwork } from '@velmora/network/testing';
import { aUser, fakeSignOn } from '@velmora/platform/testing';
import { createStack, navContainerProps } from '@velmora/shared-navigation';
import { changeLanguage } from '@velmora/texts';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { UnsentNotice } from '../components/UnsentNotice';

export { playNetwork };

// biome-ignore lint/suspicious/noExplicitAny: each screen knows the parameters of its own route
type AnyScreen = ComponentType<any> & { load?(): Promise<unknown> };

export interface Situation {
  /** An hourly associate of store 100 unless given; null for nobody. */
  readonly user?: SSOUser | null;
  /** The remote configuration, by section; null while it has not come. */
  readonly config?: object | null;
  readonly site?: StoreConfiguration;
  /** "1" clocked in, "2" clocked out; not known unless given. */
  readonly clockStatus?: string;
  readonly networkType?: 'Internal' | 'External';
  readonly language?: string;
}

interface Surroundings extends Situation {
  /** The parameters of the screen's own route, and its name. */
  readonly params?: object;
  readonly name?: string;
  /** Further routes of the stack. Opening any other is only noted, in `openedElsewhere`. */
  readonly routes?: Readonly<Record<string, AnyScreen>>;
}

const SITE: StoreConfiguration = {
  siteId: '100',
  country: 'US',
  timeZone: { timeZoneId: 'America/Chicago' },
};

/** Announces a person as the shell does. After another, it is a change of hands. */
export function signInAs(user: SSOUser | null) {
  if (getStore().getState().user.data) ssoActions.signOutSuccess();
  fakeSignOn.user = user ?? undefined;
  if (user) ssoActions.signInSuccess(user);
}

/** A fresh store, as the shell leaves it when the main screens open. For tests of workflows without a screen. */
export async function startMiniApp({
  user = aUser(),
  config = {},
  site = SITE,
  ...situation
}: Situation = {}) {
  if (!getSharedConfig()) initEnv();
  await changeLanguage(situation.language ?? 'en-US');
  restartStore();
  playNetwork({ networkType: situation.networkType });
  storeConfigActions.storeConfigSuccess(site);
  if (config) appConfigActions.appConfigFetchSuccess(config);
  if (situation.clockStatus) ssoActions.clockCheckSuccess({ clockStatus: situation.clockStatus });
  signInAs(user);
  return getStore();
}

const Stack = createStack();

/** Shows a screen, lazy or not, as the first route of a stack, over a fresh store and below what the shell draws. */
export async function renderMiniApp(Screen: AnyScreen, surroundings: Surroundings = {}) {
  const { name = 'screen', params, routes = {} } = surroundings;
  await Promise.all([Screen, ...Object.values(routes)].map(one => one.load?.()));
  const store = await startMiniApp(surroundings);
  const openedElsewhere: unknown[] = [];

  render(
    <SafeAreaProvider>
      <StoreProvider store={store}>
        <NavigationContainer
          {...navContainerProps}
          onUnhandledAction={({ type, payload }) => openedElsewhere.push(payload ?? type)}
        >
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            <Stack.Screen name={name} component={Screen} initialParams={params} />
            {Object.entries(routes).map(([route, component]) => (
              <Stack.Screen key={route} name={route} component={component} />
            ))}
          </Stack.Navigator>
          <UnsentNotice />
        </NavigationContainer>
      </StoreProvider>
    </SafeAreaProvider>,
  );
  await act(async () => {});

  return { store, openedElsewhere, currentRoute: () => navContainerProps.ref.getCurrentRoute() };
}
