/*
 * Shows the time clock's widget and its toast on a stack of one screen without a header. The toast
 * stands beside the "dashboard" place and not inside it.
 */
import { createStack } from '@velmora/shared-navigation';
import { TimeClockWidget, Toast } from '@velmora/time-clock-mini-app';
import { EmptyPlace } from '@velmora/ui-components/emptyPlace';

const Stack = createStack<{ 'homeNav.home': undefined }>();

function HomeScreen() {
  return (
    <>
      <EmptyPlace name="dashboard">
        <TimeClockWidget />
      </EmptyPlace>
      <Toast />
    </>
  );
}

export function HomeMiniApp() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      <Stack.Screen name="homeNav.home" component={HomeScreen} />
    </Stack.Navigator>
  );
}
