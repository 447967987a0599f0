/*
 * Gives access to the home app's remote settings, by selectors for code outside components and by
 * a hook within them.
 */
import { remoteSection, useSelector } from '@velmora/global-store';
import type { GridLayout } from '@velmora/ui-components/grid';

export type HomeLayout = GridLayout;

interface HomeAppConfig {
  readonly layout?: HomeLayout;
  readonly showHeaderGreetings: boolean;
  readonly externalRouteConfig?: { readonly anniversary?: string };
  readonly covidBanner?: { readonly url?: string };
}

const getHomeAppConfig = remoteSection<HomeAppConfig>('home', { showHeaderGreetings: true });

export const getRouteConfig = getHomeAppConfig.at('externalRouteConfig');
export const getEnableGreetingHeader = getHomeAppConfig.at('showHeaderGreetings');

/**
 * `||` also replaces falsy values: a stored `false` with a fallback of `true` gives `true`.
 */
export const useAppConfig = <Key extends keyof HomeAppConfig>(
  key: Key,
  fallback: NonNullable<HomeAppConfig[Key]>,
) => useSelector(getHomeAppConfig.at(key)) || fallback;
