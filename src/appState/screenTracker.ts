/*
 * Reports each newly shown screen to telemetry and remembers it in a module variable, which
 * getCurrentRoute reads; arriving at the home route also dispatches navigateHome to the store.
 */
import { getStore, navigateHome } from '@velmora/global-store';
import { telemetry } from '@velmora/platform/telemetry';
import { setScreenChangeHandler } from '@velmora/shared-navigation';

export const HOME_ROUTE = 'homeNav.home';

let currentRoute: string | undefined;

export const getCurrentRoute = () => currentRoute;

export function screenTracker(route: string | undefined, previous?: string) {
  if (!route || route === previous) return;
  telemetry.logScreenView(route);
  currentRoute = route;
  if (route === HOME_ROUTE) getStore().dispatch(navigateHome());
}

export function initScreenTracker() {
  setScreenChangeHandler(screenTracker);
}
