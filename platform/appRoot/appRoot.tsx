import { registerRootComponent } from 'expo';
import { type ComponentType, Fragment, type ReactNode } from 'react';
import { AppRegistry, KeyboardAvoidingView, Platform } from 'react-native';
import { ScanKeysField } from '../scanKeys';

/**
 * Android lays the app out behind its bars, and then no longer makes the window smaller for the keyboard.
 * The screens count on that: only on iOS do they move out of its way by themselves.
 */
const AboveKeyboard = ({ children }: { readonly children: ReactNode }) => (
  <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
    {children}
  </KeyboardAvoidingView>
);

export function registerRoot(appName: string, Root: ComponentType) {
  const Frame = Platform.OS === 'android' ? AboveKeyboard : Fragment;
  const App = () => (
    <Frame>
      <ScanKeysField />
      <Root />
    </Frame>
  );
  AppRegistry.registerComponent(appName, () => App);
  // Expo's own hosts look for the root under a name of theirs.
  registerRootComponent(App);
}
