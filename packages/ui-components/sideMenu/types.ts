import type { GlobalNavMenuItem } from '@velmora/config-components';
import type { ReactNode } from 'react';

export const DEVICE_TYPES = { BYOD: 'BYOD', PERSONAL: 'PERSONAL', COPE: 'COPE' } as const;

export type EntryPressHandler = (entry: GlobalNavMenuItem, allowed: boolean) => void;

export type RouteParams = NonNullable<GlobalNavMenuItem['action']>['metaData'];

/** Why an entry could not be opened. */
export interface MenuNotice {
  readonly kind: 'byod' | 'download' | 'clockIn';
  readonly appName: string;
}

export interface GlobalNavigationProps {
  readonly globalNavConfig?: readonly GlobalNavMenuItem[] | null;
  /** One flat list of entries; otherwise a strip of top-level entries beside a sub-menu. */
  readonly showDefaultNav?: boolean;
  readonly defaultLocale: string;
  readonly locale?: string;
  readonly clockIn?: boolean;
  /** One of `DEVICE_TYPES`. */
  readonly deviceType?: string;
  readonly siteId: number | string;
  readonly testID?: string;

  readonly displayName: string;
  readonly nameInitials: string;
  readonly avatar?: string | ((clockIn: boolean) => ReactNode);

  readonly onDrawerClose: () => void;
  readonly onSignOut: () => void;
  readonly navigate?: (route: string, params?: RouteParams) => void;

  readonly loading?: boolean;
  readonly loadingText?: string;
  readonly error?: boolean;
  readonly errorText?: string;
  readonly retryText?: string;
  readonly onRetry?: () => void;

  // The flat form only.
  readonly signOutText?: string;
  readonly onDndToggle?: (on: boolean) => void;
  readonly updateComponent?: ReactNode | (() => ReactNode);
  readonly enableDevelopersOption?: boolean;
  readonly developersText?: string;
  readonly onDevelopersOptionClick?: () => void;

  // The two-level form only.
  /** The host app, which may render its own sub-menu or the entries of it. */
  readonly appId: string;
  readonly subMenuComponent?: (subMenu: readonly GlobalNavMenuItem[]) => ReactNode;
  readonly subMenuItem?: (entry: GlobalNavMenuItem) => ReactNode;
  readonly onClockIn?: () => void;
  readonly onClockOut?: () => void;
}
