import { findFocusedRoute } from '@react-navigation/native';
import { navContainerProps } from '@velmora/shared-navigation';

type State = Parameters<typeof findFocusedRoute>[0];

const findMainStack = (state: State): State | undefined =>
  state.routeNames?.includes('Feedback')
    ? state
    : state.routes.flatMap(route => (route.state && findMainStack(route.state)) ?? [])[0];

/** The PIN prompt lies above the main stack, so it does not count as another screen. */
function getScreen() {
  const root = navContainerProps.ref.current?.getRootState();
  const mainStack = root && findMainStack(root);
  return mainStack && findFocusedRoute(mainStack)?.key;
}

/** Gives a function that tells whether the user is still on the screen of now. */
export function rememberScreen() {
  const screen = getScreen();
  return () => getScreen() === screen;
}
