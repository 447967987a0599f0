import { getUserSession, useSelector } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { Inbox } from './Inbox';

const Stack = createStack<{ InboxHome: undefined }>();

function InboxOfCurrentUser() {
  return <Inbox key={useSelector(getUserSession)} />;
}

export function InboxMiniApp() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      <Stack.Screen name="InboxHome" component={InboxOfCurrentUser} options={{ title: 'Inbox' }} />
    </Stack.Navigator>
  );
}
