/*
 * Builds a stack of two screens, home and scan-outs, under one shared header and slide transition.
 * Loading the module registers the header state in the global store, and the header buttons of the
 * scan-outs screen talk to that screen through this state rather than through props. The user
 * session, read from the store, decides how long mounted screens may live.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import {
  addReducerIfAbsent,
  combineReducers,
  getUserSession,
  resetOnUserChange,
  useSelector,
} from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { DrawerButton } from '@velmora/ui-components';
import { MiniAppHeader } from '@velmora/ui-components/miniAppHeader';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import { COLORS, REDUX_STORE_KEY, ROUTES, type ShelfRoutes } from '../constants';
import { HomeScreen } from '../home/HomeScreen';
import { BackButton, FlashButton } from '../scanOuts/headerButtons';
import { ScanOutsScreen } from '../scanOuts/ScanOutsScreen';
import { GlobalSelectors } from '../state/globalSelectors';
import { HeaderReducer } from '../state/header';
import { useTexts } from '../texts';

// Runs on import, so the `header` slice is registered before the stack first renders.
addReducerIfAbsent(REDUX_STORE_KEY, resetOnUserChange(combineReducers({ header: HeaderReducer })));

const Stack = createStack<ShelfRoutes>();

const screenOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  headerMode: 'screen',
  header: props => <MiniAppHeader {...props} impersonationTitle="Impersonation mode" />,
  cardStyle: { flex: 1, backgroundColor: COLORS.white },
};

export function MainNavigationStack() {
  const t = useTexts();
  const isByod = useSelector(GlobalSelectors.getIsByod);
  // Used as a key twice. A new session remounts whatever ScreenArea wraps, and changes the
  // scan-outs `navigationKey`, upon which React Navigation takes that screen off the stack.
  const userSession = useSelector(getUserSession);

  return (
    <Stack.Navigator
      screenOptions={screenOptions}
      screenLayout={({ children }) => <ScreenArea key={userSession}>{children}</ScreenArea>}
    >
      <Stack.Screen
        name={ROUTES.home}
        component={HomeScreen}
        options={{ title: t('mainStack.home'), headerLeft: () => <DrawerButton /> }}
      />
      <Stack.Screen
        name={ROUTES.scanOuts}
        component={ScanOutsScreen}
        // A visit belongs to the person who began it.
        navigationKey={String(userSession)}
        options={{
          title: t('mainStack.scanOuts'),
          gestureEnabled: false,
          // This button only sets a flag in the store. The swipe is off so that a gesture cannot
          // go back without setting it.
          headerLeft: () => <BackButton />,
          headerRight: isByod ? () => <FlashButton /> : undefined,
        }}
      />
    </Stack.Navigator>
  );
}
