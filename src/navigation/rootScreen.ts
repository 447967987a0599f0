import { lazyScreen } from '@velmora/shared-navigation';
import type { ComponentType } from 'react';
import type { RootRoute } from './rootRoutes';

/**
 * A route of the root navigator whose code comes when it is first needed. Each folder of the shell names its own in
 * `routes.ts`, for its workflows to open and for the navigator to mount.
 */
export const rootScreen = <Name extends RootRoute, Props extends object>(
  name: Name,
  importScreen: () => Promise<ComponentType<Props>>,
) => ({ name, component: lazyScreen(importScreen) });

export interface RootScreen {
  readonly name: RootRoute;
  readonly component: { load(): Promise<unknown> };
}

/** Never fails: a screen that could not be loaded keeps trying once it is shown. */
export async function loadScreen({ component }: RootScreen) {
  await component.load().catch(() => {});
}
