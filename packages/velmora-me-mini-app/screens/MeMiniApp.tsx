/*
 * Wraps the profile screen in a stack of its own, with the stack's header turned off.
 */
import { createStack } from '@velmora/shared-navigation';
import { MeScreen } from './MeScreen';

const Stack = createStack<{ 'meNav.me': undefined }>();

export function MeMiniApp() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      <Stack.Screen name="meNav.me" component={MeScreen} options={{ title: 'Me' }} />
    </Stack.Navigator>
  );
}
