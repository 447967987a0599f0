import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

export function registerRoot(appName: string, Root: ComponentType) {
  AppRegistry.registerComponent(appName, () => Root);
  // Expo's own hosts look for the root under a name of theirs.
  registerRootComponent(Root);
}
