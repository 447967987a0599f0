/*
 * Renders the main stack: the tabs first, then a screen for each entry of `mainRoutes`. Around
 * each screen stand a guard for render errors and a context that supplies the notice for a screen
 * out of reach, and the idle watchdog encloses the whole navigator. Actions pass through
 * `openItemOnTop` before the router works out the next state.
 */
import { TransitionPresets } from '@react-navigation/stack';
import { AskDunmereMiniApp } from '@velmora/ask-dunmere-mini-app';
import { useRbacConfig } from '@velmora/config-components/rbac';
import { StartupActionCreators, useDispatch } from '@velmora/global-store';
import { UnavailableContext } from '@velmora/platform/chunks';
import { Components as WalkieTalkie } from '@velmora/push-to-talk-mini-app';
import { createStack } from '@velmora/shared-navigation';
import { TimeClockHosts } from '@velmora/time-clock-mini-app';
import { useEffect } from 'react';
import { useTexts } from '../../texts';
import { MainTabsNav } from '../tabs/MainTabsNav';
import { getTabsScreenOptions } from '../tabs/tabsHeader';
import { IdleWatchdog } from './IdleWatchdog';
import { mainRoutes } from './mainRoutes';
import { openItemOnTop } from './openItemOnTop';
import { ScreenGuard } from './ScreenGuard';
import { UnavailableScreen } from './UnavailableScreen';

/**
 * Made once for the module: a navigator created during rendering would be a new type each time and
 * remount its screens.
 */
const Stack = createStack(openItemOnTop);

/**
 * Defaults for the whole stack. The options of a single screen win over them.
 */
const screenOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  presentation: 'modal',
  headerMode: 'screen',
  cardStyle: { flex: 1 },
} as const;

export function MainStackNav() {
  const t = useTexts();
  const dispatch = useDispatch();
  useRbacConfig();

  // React runs the effects of children first, so the navigator below is mounted by the time this
  // action goes out.
  useEffect(() => {
    dispatch(StartupActionCreators.miniAppNavStackLoaded());
    AskDunmereMiniApp.init();
  }, [dispatch]);

  return (
    <IdleWatchdog>
      <Stack.Navigator
        initialRouteName="tabs"
        screenOptions={screenOptions}
        screenLayout={({ children }) => (
          <UnavailableContext value={<UnavailableScreen reason="unreachable" />}>
            <ScreenGuard>{children}</ScreenGuard>
          </UnavailableContext>
        )}
      >
        <Stack.Screen
          name="tabs"
          component={MainTabsNav}
          options={({ route }) => getTabsScreenOptions(route, t)}
        />
        {Object.entries(mainRoutes).map(([name, { screen, options, title }]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screen}
            options={props => ({
              ...(typeof options === 'function' ? options(props) : options),
              ...(title && { title: t(title) }),
            })}
          />
        ))}
      </Stack.Navigator>
      <TimeClockHosts />
      <WalkieTalkie.NotificationsContainer />
    </IdleWatchdog>
  );
}
