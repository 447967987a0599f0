import { createStack } from '@velmora/shared-navigation';
import { useState } from 'react';
import { OnboardingScreen } from './OnboardingScreen';
import { PttScreen } from './PttScreen';
import { SplashScreen } from './SplashScreen';
import { usePTTNavigation } from './usePTTNavigation';

const Stack = createStack<Record<'PttSplashScreen' | 'PttOnboardingScreen' | 'PttScreen', undefined>>();

// The shell's header stands above.
const screenOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'none',
  cardStyle: { flex: 1 },
} as const;

/**
 * Holds one route at a time, and never goes back to an earlier one. It does not navigate: a stack loses what it
 * is told while it mounts, and the set-up is usually over by then.
 */
export function PttStack() {
  const { navigateTo } = usePTTNavigation();
  const [shown, setShown] = useState<'onboarding' | 'ptt'>();
  if (!shown && (navigateTo === 'onboarding' || navigateTo === 'ptt')) setShown(navigateTo);

  return (
    <Stack.Navigator screenOptions={screenOptions}>
      {!shown && <Stack.Screen name="PttSplashScreen" component={SplashScreen} />}
      {shown === 'onboarding' && (
        <Stack.Screen name="PttOnboardingScreen">
          {() => <OnboardingScreen onDone={() => setShown('ptt')} />}
        </Stack.Screen>
      )}
      {shown === 'ptt' && <Stack.Screen name="PttScreen" component={PttScreen} />}
    </Stack.Navigator>
  );
}
