import type { StackNavigationOptions } from '@react-navigation/stack';
import { splash } from '@velmora/platform/splash';

export * from '@velmora/ui-components/routeOptions';

export const hideSplashScreen = () => splash.hide();

// A screen that a reset puts in place comes without a transition where animations are off, as in the browser.
export const hideSplashScreenListeners = { transitionEnd: hideSplashScreen, focus: hideSplashScreen };

const fade = { animation: 'timing', config: { duration: 250 } } as const;

export const pinScreenTransitionOptions = {
  headerShown: false,
  transitionSpec: { open: fade, close: fade },
  cardStyleInterpolator: ({ current }) => ({ cardStyle: { opacity: current.progress } }),
} satisfies StackNavigationOptions;
