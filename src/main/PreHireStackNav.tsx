/*
 * Gives users of the pre-hire kind a stack with a single screen, `OnvessaMiniApp`, and no header
 * from the navigator.
 */
import { OnvessaMiniApp } from '@velmora/onvessa-mini-app';
import { createStack } from '@velmora/shared-navigation';

const Stack = createStack<{ OnvessaMiniApp: undefined }>();

export function PreHireStackNav() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      <Stack.Screen name="OnvessaMiniApp" component={OnvessaMiniApp} />
    </Stack.Navigator>
  );
}
