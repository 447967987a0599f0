import type { NavigatorScreenParams } from '@react-navigation/native';

export const APP_KEY = 'item_info';

export const ROUTES = {
  LANDING_PAGE: `${APP_KEY}_landing`,
  INFORMATION_PAGE: `${APP_KEY}_information`,
  LOCATION_PAGE: `${APP_KEY}_location`,
  SCAN_ITEM_PAGE: `${APP_KEY}_scan_item`,
} as const;

export interface ItemInfoParams {
  /** A UPC, PLU, item number or GTIN. */
  readonly upc: string | number;
  readonly barcodeType?: string;
  /** A new value looks the item up again on a screen that is already open. */
  readonly searchId?: number;
  /** With "ask-dunmere", back leads to the assistant's chat and hands it `returnParams`. */
  readonly returnTo?: string;
  readonly returnParams?: object;
}

export type ItemInfoRoutes = {
  [ROUTES.LANDING_PAGE]: undefined;
  [ROUTES.INFORMATION_PAGE]: ItemInfoParams;
  [ROUTES.LOCATION_PAGE]: undefined;
  [ROUTES.SCAN_ITEM_PAGE]: undefined;
};

declare module '@velmora/shared-navigation' {
  interface Routes {
    itemInfo: NavigatorScreenParams<ItemInfoRoutes> | undefined;
  }
}
