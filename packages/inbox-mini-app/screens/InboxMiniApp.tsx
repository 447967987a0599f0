/*
 * Gives the inbox a stack of its own with a single screen, and ties that screen to the current
 * user's session.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { getUserSession, useSelector } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { commonHeaderProps } from '@velmora/ui-components/routeOptions';
import { InboxHeader } from '../components/InboxHeader';
import { Inbox } from './Inbox';

const Stack = createStack<{ InboxHome: undefined }>();

function InboxOfCurrentUser() {
  // A new session changes the key and mounts the inbox afresh. Without it, useInbox would keep the
  // messages and the opened inbox of the previous user in its state.
  return <Inbox key={useSelector(getUserSession)} />;
}

const screenOptions: StackNavigationOptions = {
  ...commonHeaderProps,
  // The shell's header stands above the tab. The inbox's own is for a place without one.
  headerShown: false,
  headerMode: 'screen',
  // Takes effect only where headerShown is turned on.
  header: props => <InboxHeader {...props} />,
  cardStyle: { flex: 1, backgroundColor: 'white' },
};

export function InboxMiniApp() {
  return (
    <Stack.Navigator screenOptions={screenOptions}>
      <Stack.Screen name="InboxHome" component={InboxOfCurrentUser} options={{ title: 'Inbox' }} />
    </Stack.Navigator>
  );
}
