/*
 * Shows the main tabs under a bar that also offers the assistant. The bar takes its badge counts
 * from hooks of the inbox and push-to-talk packages, and turns a press into a navigation by item
 * id, so an id must be the name of a tab or of a route further up. Each tab has a guard of its
 * own: one that cannot be rendered leaves the bar and the other tabs in place.
 */
import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import InboxMiniApp, { useBadgesCount } from '@velmora/inbox-mini-app';
import { Hooks, PushToTalkMiniApp } from '@velmora/push-to-talk-mini-app';
import { InertWhenCovered } from '@velmora/shared-navigation';
import { BottomTabs, type TabBarItem } from '@velmora/ui-components';
import { HomeMiniApp } from '@velmora/velmora-home-mini-app';
import { MeMiniApp } from '@velmora/velmora-me-mini-app';
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { Platform } from 'react-native';
import { useTexts } from '../../texts';
import { ScreenGuard } from '../stack/ScreenGuard';

const Tabs = createBottomTabNavigator<Record<'home' | 'me' | 'myTeam' | 'inbox', undefined>>();

const { useVMBadgesCount } = Hooks;

/**
 * The assistant passes no `iconSelected`, for it is no tab and never becomes the focused one.
 */
const item = (id: string, title: string, icon: string, iconSelected?: string): TabBarItem => ({
  id,
  title,
  icon,
  iconSelected,
  iconSize: 20,
});

function TabBar(props: BottomTabBarProps) {
  const t = useTexts();
  const color = ColorScale.yellow['100'];
  const [unheard] = useVMBadgesCount(0);
  // The default stands in for undefined alone; a null count would pass through to the badge.
  const [unread = 0] = useBadgesCount(0);
  const voiceMessages = { count: unheard, color, hideCount: false };
  const inboxMessages = { count: unread, color, hideCount: true };

  const navList = [
    item('home', t('navigation.home'), 'home', 'home-filled'),
    item('me', t('navigation.me'), 'me', 'me-filled'),
    // No tab: the name reaches the main stack, which opens the assistant above the tabs.
    item('askDunmere', 'Ask Dunmere', 'ask-dunmere'),
    { ...item('myTeam', t('navigation.myTeam'), 'my-team', 'team-filled'), badgeInfo: voiceMessages },
    { ...item('inbox', t('navigation.inbox'), 'inbox', 'inbox-filled'), badgeInfo: inboxMessages },
  ];

  return (
    <BottomTabs {...props} config={{ navList }} onTabChange={({ id }) => props.navigation.navigate(id)} />
  );
}

/**
 * The navigator calls this as a plain function, so the hooks live in a component of their own.
 */
const renderTabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

export function MainTabsNav() {
  return (
    <Tabs.Navigator
      initialRouteName="home"
      screenOptions={{ headerShown: false }}
      screenLayout={({ route, children }) => (
        <>
          <ScreenGuard>{children}</ScreenGuard>
          {Platform.OS === 'web' && <InertWhenCovered routeKey={route.key} />}
        </>
      )}
      tabBar={renderTabBar}
    >
      <Tabs.Screen name="home" component={HomeMiniApp} />
      <Tabs.Screen name="me" component={MeMiniApp} />
      <Tabs.Screen name="myTeam" component={PushToTalkMiniApp} />
      <Tabs.Screen name="inbox" component={InboxMiniApp} />
    </Tabs.Navigator>
  );
}
