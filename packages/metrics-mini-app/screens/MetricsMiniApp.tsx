import { createStack } from '@velmora/shared-navigation';
import { ScrollView } from 'react-native';
import { MetricsHomeScreen } from './MetricsHomeScreen';

const Stack = createStack<{ MetricsHomeScreen: undefined }>();

const Page = () => (
  <ScrollView>
    <MetricsHomeScreen />
  </ScrollView>
);

/** The widget as a screen of its own, for a host without a home tab. */
export function MetricsMiniApp() {
  return (
    <Stack.Navigator screenOptions={{ headerMode: 'screen' }}>
      <Stack.Screen name="MetricsHomeScreen" component={Page} options={{ title: 'MetricsMiniApp' }} />
    </Stack.Navigator>
  );
}
