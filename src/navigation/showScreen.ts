import { CommonActions } from '@react-navigation/native';
import { call } from '@velmora/global-store/effects';
import { dispatch, navContainerProps, navigateByName } from '@velmora/shared-navigation';
import type { RootRoute } from './rootRoutes';
import { type LazyRoute, loadScreen } from './rootScreens';

// Workflow steps. They load first and navigate then, so a workflow that is cancelled meanwhile shows nothing.

/** Makes a route the only one. */
export function* resetTo(name: LazyRoute | 'login' | 'main', params?: object) {
  if (name !== 'login' && name !== 'main') yield* call(loadScreen, name);
  dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}

export function* openScreen(name: LazyRoute, params?: object) {
  yield* call(loadScreen, name);
  navigateByName(name, params);
}

/** The root navigator changes its routes when it next renders, some time after the state that decides them. */
export function waitForRoute(name: RootRoute) {
  const { ref } = navContainerProps;
  return new Promise<void>(resolve => {
    const check = () => {
      if (!ref.getRootState()?.routeNames.includes(name)) return;
      stop();
      resolve();
    };
    const stop = ref.addListener('state', check);
    check();
  });
}
