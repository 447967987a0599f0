// Guards the keys from the first screen on.
import '../scanKeys/scanKeys';

import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

// Only Expo's runtime, which loads lazy chunks: its main entry point would add the bridge to native modules to the start.
require('expo/src/Expo.fx');

export function registerRoot(appName: string, Root: ComponentType) {
  AppRegistry.registerComponent(appName, () => Root);
  AppRegistry.runApplication(appName, { rootTag: document.getElementById('root') });
}
