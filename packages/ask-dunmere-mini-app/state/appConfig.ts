/*
 * Supplies the assistant's settings: its section of the remote configuration, or the defaults for
 * this environment. The defaults are put together once, when the module loads, from the route
 * tables, the app version and the platform. A remote section takes the place of the defaults as a
 * whole, so a field that it leaves out reads as undefined through `getAskDunmereAppConfig`. The
 * microphone differs, since its selector goes back to the default for that one field.
 */
import { forEnvironment } from '@velmora/env';
import { type GlobalState, getAppConfigData } from '@velmora/global-store';
import { device } from '@velmora/platform/device';
import { Platform } from 'react-native';
import type { Suggestion } from '../model/messages';
import type { DiscoverCategory } from '../routes';
import {
  createExternalRouteConfig,
  createInternalRouteConfig,
  hosts,
  type RouteConfig,
  type RouteKey,
} from './routeTables';

export interface QuestionSection {
  readonly title: string;
  readonly data: readonly { readonly text: string }[];
}

/** The assistant's section of the remote configuration. */
export interface AskDunmereAppConfig {
  readonly internalRouteConfig?: Partial<RouteConfig>;
  readonly externalRouteConfig?: Partial<RouteConfig>;
  readonly cacheConfig?: Partial<Record<RouteKey, { readonly maxAge: number }>>;
  readonly discoverCategories?: readonly DiscoverCategory[];
  readonly discoverNewPhrases?: readonly Suggestion[];
  readonly discoverQuestionsTappable?: boolean;
  /** Item cards open item information in place of the assistant's own details. */
  readonly itemInfoCardLinkEnabled?: boolean;
  readonly itemInfoLinkEnabled?: boolean;
  readonly microphone?: boolean;
}

declare module '@velmora/global-store' {
  interface AppConfigSections {
    readonly askDunmere?: AskDunmereAppConfig;
  }
}

const DAY_MS = 86_400_000;
/**
 * Seven days, or 604,800,000 ms.
 */
export const CACHE_MAX_AGE = 7 * DAY_MS;

export const defaultCacheConfig: NonNullable<AskDunmereAppConfig['cacheConfig']> = {
  'assistant/stt-credentials': { maxAge: CACHE_MAX_AGE },
  'stores/nearby': { maxAge: CACHE_MAX_AGE },
  welcome: { maxAge: DAY_MS },
  storeMap: { maxAge: CACHE_MAX_AGE },
};

export const DEFAULT_DISCOVER_CATEGORIES: readonly DiscoverCategory[] = [
  { title: 'Item info', id: 'dashboardItemInfo' },
  { title: 'Scheduling', id: 'dashboardScheduling' },
  { title: 'My store metrics', id: 'dashboardMetrics' },
  { title: 'Personal info', id: 'dashboardPersonalInfo' },
  { title: 'Communication', id: 'dashboardCommunication' },
  { title: 'Associate info and metrics', id: 'dashboardPeople' },
  { title: 'Store and company info', id: 'dashboardStoreInfo' },
  { title: 'Support and training', id: 'dashboardSupportAndTraining' },
  { title: 'Activities and tasks', id: 'dashboardActivitiesAndTasks' },
];

/**
 * Both tables have the same routes, one for each network. `isTeflon` changes only the scan address
 * in them.
 */
const addresses = (isTeflon: boolean) => ({
  internalRouteConfig: createInternalRouteConfig(hosts, isTeflon),
  externalRouteConfig: createExternalRouteConfig(hosts, isTeflon),
  cacheConfig: defaultCacheConfig,
});

/**
 * Version 1.12.3 gives major 1 and minor 12, compared as numbers, so it passes the test for 1.2
 * below. A missing part counts as 0. A major part that is no number becomes NaN, fails both
 * comparisons and leaves item information off.
 */
const [major = 0, minor = 0] = device.appVersion.split('.').map(Number);

const hasItemInfo = major > 1 || (major === 1 && minor >= 2);

const usual = {
  ...addresses(false),
  discoverCategories: [],
  itemInfoCardLinkEnabled: hasItemInfo,
  itemInfoLinkEnabled: hasItemInfo,
  microphone: Platform.OS !== 'android',
};

/** What this build uses while the remote configuration has no section for us. */
export const DefaultAppConfig = forEnvironment<AskDunmereAppConfig & ReturnType<typeof addresses>>({
  dev: usual,
  stage: usual,
  teflon: { ...addresses(true), discoverCategories: DEFAULT_DISCOVER_CATEGORIES },
  prod: usual,
});

export const getAskDunmereAppConfig = (state: GlobalState): AskDunmereAppConfig =>
  getAppConfigData(state)?.askDunmere ?? DefaultAppConfig;

/**
 * Only null or undefined falls through to the default, so a remote `false` holds on every
 * platform. Where neither side sets the field, as in the teflon defaults, the result is false.
 */
export const getIsMicrophoneOffered = (state: GlobalState) =>
  !!(getAskDunmereAppConfig(state).microphone ?? DefaultAppConfig.microphone);
