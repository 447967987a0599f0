import {
  createSelector,
  getAppConfigState,
  getSettingsAppConfig,
  type SettingsAppConfig,
} from '@velmora/global-store';
import type { TextKey } from '@velmora/texts';
import type { SettingsRoutes } from '../routes';
import type { enUS } from '../texts/en-US';

declare module '@velmora/global-store' {
  interface SettingsAppConfig {
    readonly enableLanguageChange?: boolean;
    readonly enablePushNotifications?: boolean;
    readonly enableChangePin?: boolean;
    readonly enableTimeClock?: boolean;
    readonly enable3rdPartyNotices?: boolean;
    readonly enableAppVersions?: boolean;
    readonly enableTermsOfUse?: boolean;
    readonly enableSpeedTest?: boolean;
    readonly enablePrivacyPolicy?: boolean;
    readonly urlSpeedTest?: string;
    readonly urlPrivacyPolicy?: string;
  }
}

export const MENU_TYPE_NAVIGATION = 'navigate';
const MENU_TYPE_LINK = 'link';

type RemoteKey = keyof SettingsAppConfig;
export type LinkKey = Extract<RemoteKey, `url${string}`>;

interface Row {
  readonly id: TextKey<typeof enUS.mainScreen>;
  readonly fleaturteFlag: Exclude<RemoteKey, LinkKey>;
  /** Whether the row shows until the remote configuration is there. */
  readonly defaultFeatureValue: boolean;
  readonly primaryIcon: string;
  readonly secondaryIcon?: string;
}

interface NavigationRow extends Row {
  readonly type: typeof MENU_TYPE_NAVIGATION;
  readonly screenName: keyof SettingsRoutes | 'PinAccessScreen';
  readonly navParams?: object;
}

interface LinkRow extends Row {
  readonly type: typeof MENU_TYPE_LINK;
  readonly url: LinkKey;
}

export type MenuItem = NavigationRow | LinkRow;

const opens = (screenName: NavigationRow['screenName'], navParams?: object) =>
  ({ type: MENU_TYPE_NAVIGATION, defaultFeatureValue: true, screenName, navParams }) as const;
const linksTo = (url: LinkKey) =>
  ({ type: MENU_TYPE_LINK, defaultFeatureValue: true, secondaryIcon: 'external-link', url }) as const;

const SETTINGS_MENU_ITEMS: readonly MenuItem[] = [
  {
    id: 'cellular_saver',
    fleaturteFlag: 'enableDataSaver',
    primaryIcon: 'cellular-on',
    ...opens('CellularDataSaver'),
    defaultFeatureValue: false,
  },
  {
    id: 'language',
    fleaturteFlag: 'enableLanguageChange',
    primaryIcon: 'globe',
    ...opens('Language'),
    defaultFeatureValue: false,
  },
  {
    id: 'push_notifications',
    fleaturteFlag: 'enablePushNotifications',
    primaryIcon: 'bell',
    ...opens('Notification'),
  },
  {
    id: 'change_pin',
    fleaturteFlag: 'enableChangePin',
    primaryIcon: 'lock',
    ...opens('PinAccessScreen', { flow: 'CHANGE' }),
  },
  { id: 'timeclock', fleaturteFlag: 'enableTimeClock', primaryIcon: 'time-clock', ...opens('TimeClock') },
  {
    id: '3rd_party_notices',
    fleaturteFlag: 'enable3rdPartyNotices',
    primaryIcon: 'info',
    ...opens('3rdPartyNotice'),
  },
  { id: 'versions', fleaturteFlag: 'enableAppVersions', primaryIcon: 'file', ...opens('Versions') },
  { id: 'terms_of_use', fleaturteFlag: 'enableTermsOfUse', primaryIcon: 'article', ...opens('Tnc') },
  { id: 'speed_test', fleaturteFlag: 'enableSpeedTest', primaryIcon: 'wifi', ...linksTo('urlSpeedTest') },
  {
    id: 'privacy_policy',
    fleaturteFlag: 'enablePrivacyPolicy',
    primaryIcon: 'korvani-shield',
    ...linksTo('urlPrivacyPolicy'),
  },
];

export const getMenuItems = createSelector(getAppConfigState, getSettingsAppConfig, ({ loaded }, switches) =>
  SETTINGS_MENU_ITEMS.filter(item =>
    loaded ? switches?.[item.fleaturteFlag] !== false : item.defaultFeatureValue,
  ),
);
