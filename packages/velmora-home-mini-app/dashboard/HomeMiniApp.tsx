/*
 * Wraps the home page in a stack of one screen, without the navigator's header and at full height.
 */
import { createStack } from '@velmora/shared-navigation';
import { HomeScreen } from './HomeScreen';

const Stack = createStack<{ 'homeNav.home': undefined }>();

export function HomeMiniApp() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      <Stack.Screen name="homeNav.home" component={HomeScreen} />
    </Stack.Navigator>
  );
}
