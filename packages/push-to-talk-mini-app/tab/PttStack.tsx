import { createStack } from '@velmora/shared-navigation';
import type { TabRoutes } from '../shared/routes';
import { OnboardingScreen } from './OnboardingScreen';
import { PttScreen } from './PttScreen';
import { SplashScreen } from './SplashScreen';

const Stack = createStack<TabRoutes>();

// The shell's header stands above.
const screenOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'none',
  cardStyle: { flex: 1 },
} as const;

export function PttStack() {
  return (
    <Stack.Navigator initialRouteName="PttSplashScreen" screenOptions={screenOptions}>
      <Stack.Screen name="PttSplashScreen" component={SplashScreen} />
      <Stack.Screen name="PttOnboardingScreen" component={OnboardingScreen} />
      <Stack.Screen name="PttScreen" component={PttScreen} />
    </Stack.Navigator>
  );
}
