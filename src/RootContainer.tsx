// The bundler runs a module when one of its names is first used. These must run now, and in this order.
import '@velmora/logger/setup';
import '@velmora/sso-connector/connector';
import '@velmora/settings-mini-app';

import { NavigationContainer } from '@react-navigation/native';
import { getStore, StartupActionCreators, StoreProvider } from '@velmora/global-store';
import { navContainerProps } from '@velmora/shared-navigation';
import { ThemeProvider } from '@velmora/xnr-shared-components/theme';
import { useLayoutEffect } from 'react';
import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { LeavingPrompt } from './main/outbox/LeavingPrompt';
import { onImport } from './onImport';
import { RootNav } from './RootNav';
import { SitePrompt } from './signOn/SitePrompt';
import { VelmoraTheme } from './theme';
import { UpdateVersionModal } from './updates';

onImport();

// The browser's tab keeps the app's name, where the navigator would write that of each route.
const documentTitle = { enabled: false };

// Without them nothing is rendered until the insets have been measured. A browser tells none beforehand.
const initialMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export function RootContainer() {
  // Within the first render: just after it, the sign-in screen takes the splash down unless a user is being looked for.
  useLayoutEffect(() => {
    getStore().dispatch(StartupActionCreators.startup());
  }, []);

  return (
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <StoreProvider store={getStore()}>
        <ThemeProvider theme={VelmoraTheme}>
          <NavigationContainer {...navContainerProps} documentTitle={documentTitle}>
            <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
            <RootNav />
            <UpdateVersionModal />
            <SitePrompt />
            <LeavingPrompt />
          </NavigationContainer>
        </ThemeProvider>
      </StoreProvider>
    </SafeAreaProvider>
  );
}
