/*
 * Builds the stack header of the tabs from the focused tab, so that title, search icon and
 * impersonation strip change together.
 */
import { getFocusedRouteNameFromRoute, type Route } from '@react-navigation/native';
import type { StackHeaderProps, StackNavigationOptions } from '@react-navigation/stack';
import { useSelector } from '@velmora/global-store';
import { Components as WalkieTalkie } from '@velmora/push-to-talk-mini-app';
import { getConnectivity } from '@velmora/settings-mini-app';
import { DrawerButton } from '@velmora/ui-components';
import type { useTexts } from '../../texts';
import { ImpersonationHeader } from '../stack/ImpersonationHeader';

/**
 * Home, an unknown name and undefined all give "navigation.main".
 */
const titleKey = (tab?: string) =>
  tab === 'me' || tab === 'myTeam' || tab === 'inbox' ? (`navigation.${tab}` as const) : 'navigation.main';

/**
 * Off the team tab the spread adds no key at all, which matters: even an undefined
 * `isImpersonated` would override the value from the store.
 */
function MainHeader({ onTeamTab, ...props }: StackHeaderProps & { readonly onTeamTab: boolean }) {
  const connectivity = useSelector(getConnectivity);
  // The walkie-talkie renders an impersonation strip of its own.
  return (
    <ImpersonationHeader
      {...props}
      {...(onTeamTab && { isImpersonated: false })}
      noConnectivity={!connectivity}
    />
  );
}

export function getTabsScreenOptions(
  route: Route<string>,
  t: ReturnType<typeof useTexts>,
): StackNavigationOptions {
  // Undefined while the tabs have no state and no `screen` parameter names one. The main title
  // then suits home, the initial tab.
  const tab = getFocusedRouteNameFromRoute(route);
  const onTeamTab = tab === 'myTeam';
  return {
    title: t(titleKey(tab)),
    header: props => <MainHeader {...props} onTeamTab={onTeamTab} />,
    headerLeft: () => <DrawerButton />,
    headerRight: () => onTeamTab && <WalkieTalkie.HeaderSearchIcon />,
  };
}
