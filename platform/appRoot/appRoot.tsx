import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { AppRegistry, KeyboardAvoidingView, Platform } from 'react-native';

/**
 * Android lays the app out behind its bars, and then no longer makes the window smaller for the keyboard.
 * The screens count on that: only on iOS do they move out of its way by themselves.
 */
const aboveKeyboard = (Root: ComponentType) => () => (
  <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
    <Root />
  </KeyboardAvoidingView>
);

export function registerRoot(appName: string, Root: ComponentType) {
  const App = Platform.OS === 'android' ? aboveKeyboard(Root) : Root;
  AppRegistry.registerComponent(appName, () => App);
  // Expo's own hosts look for the root under a name of theirs.
  registerRootComponent(App);
}
