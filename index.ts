// First, and as imports: statements of this file would run only after everything that it imports.
import './src/prepareRuntime';
import '@velmora/platform/fonts';
import '@velmora/platform/lists';

import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { AppIdentity } from './src/AppIdentity';
import { RootContainer } from './src/RootContainer';

AppRegistry.registerComponent(AppIdentity.name, () => RootContainer);

// Expo's own hosts, on phones and in the browser, look for the root under a name of theirs.
registerRootComponent(RootContainer);
