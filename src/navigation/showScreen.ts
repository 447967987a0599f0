import { CommonActions } from '@react-navigation/native';
import { call } from '@velmora/global-store/effects';
import { dispatch, navContainerProps, navigateByName } from '@velmora/shared-navigation';
import type { RootRoute } from './rootRoutes';
import { loadScreen, type RootScreen } from './rootScreen';

// Workflow steps. They load first and navigate then, so a workflow that is cancelled meanwhile shows nothing.

/** Makes a route the only one. The two that are given by name have their code already. */
export function* resetTo(target: RootScreen | 'login' | 'main', params?: object) {
  if (typeof target !== 'string') yield* call(loadScreen, target);
  const name = typeof target === 'string' ? target : target.name;
  dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}

export function* openScreen(screen: RootScreen, params?: object) {
  yield* call(loadScreen, screen);
  navigateByName(screen.name, params);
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
