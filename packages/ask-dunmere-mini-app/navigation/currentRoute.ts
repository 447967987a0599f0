import { useNavigationState } from '@react-navigation/native';

interface State {
  readonly index?: number;
  readonly routes: readonly { readonly name: string; readonly state?: State }[];
}

/** The screen in front within "Main", in lower case, whatever modal lies above it. */
export function getCurrentMainRoute({ routes }: State) {
  const main = routes.find(({ name }) => name === 'Main')?.state;
  return (main?.routes[main.index ?? 0]?.name ?? 'main').toLowerCase();
}

/** The screen in front of all, in lower case. */
export function getCurrentRoute({ index = 0, routes }: State): string {
  const route = routes[index];
  return route?.state ? getCurrentRoute(route.state) : (route?.name.toLowerCase() ?? 'unknown');
}

const WITH_CONTROLS = ['main', 'chat', 'discoverscreen', 'discoverdrilldownscreen'];

export const useShowChatControlsForRoute = () =>
  useNavigationState(state => WITH_CONTROLS.includes(getCurrentMainRoute(state)));
