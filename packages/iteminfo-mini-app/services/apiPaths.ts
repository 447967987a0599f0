/*
 * Turns a site and the identifiers of a call into a description of service, method and path,
 * without sending anything. Most entries go through a helper that names the item info service and
 * defaults to GET, while calls to other services spell out their fields. The paths are relative:
 * apiService finds the base address by the service name and joins the two.
 */
import { path } from '@velmora/platform/http';
import { SERVICE_NAME_IS_ZRA, SERVICE_NAME_ITEM_INFO, SERVICE_NAME_SECTION_WORK } from '../constants/codes';
import type { ServiceRequest } from './apiService';
import type { Id } from './wireFormats';

export interface Site {
  readonly country: string;
  readonly store: string;
}

/**
 * The parameter hides the imported path tag within this function, so callers build the finished
 * path and pass it in.
 */
const itemService = (path: string, method: ServiceRequest['method'] = 'GET'): ServiceRequest => ({
  serviceName: SERVICE_NAME_ITEM_INFO,
  method,
  path,
});

/**
 * Fixing the series first leaves a function with the same shape as the other entries, so daily and
 * weekly sales differ in one path segment. Series dailySales for group 7 starts with
 * /history/api/v3/dailySales and ends its path with replenishGroupNumbers/7. The time zone is put
 * through String, so the parameter is present even for null.
 */
const sales =
  (series: string) =>
  ({ country, store }: Site, group: Id, timeZone: string | null) =>
    itemService(
      path`/history/api/v3/${series}/countries/${country}/stores/${store}/replenishGroupNumbers/${group}?timezone=${String(timeZone)}`,
    );

/** The service, method and path of each call. */
export const API = {
  ITEM_INFO: ({ country, store }: Site, identifier: Id) =>
    itemService(
      path`/info/api/v2/itemInfoLight/countries/${country}/stores/${store}/itemIdentifiers/${identifier}`,
    ),

  ITEM_INFO_ADDITIONAL: ({ country, store }: Site, identifier: Id) =>
    itemService(path`/info/api/v4/countries/${country}/stores/${store}/itemIdentifiers/${identifier}`),

  ITEM_INFO_IMAGE: ({ country, store }: Site, identifier: Id) =>
    itemService(
      path`/info/api/v2/itemInfoImage/countries/${country}/stores/${store}/itemIdentifiers/${identifier}`,
    ),

  ITEM_INFO_URL: ({ country, store }: Site, gtin14: Id) =>
    itemService(path`/ecomm/api/v2/countries/${country}/stores/${store}/gtin14/${gtin14}/productId`),

  // The caller chooses the span of days through dayLimit and dayOffset, while the event limit is
  // the same 3000 for each request.
  ITEM_HISTORY: (
    { country, store }: Site,
    group: Id,
    timeZone: string | null,
    dayLimit: number,
    dayOffset: number,
  ) =>
    itemService(
      path`/history/api/v3/countries/${country}/stores/${store}/replenishGroupNumbers/${group}?timezone=${String(timeZone)}&dayLimit=${dayLimit}&dayOffset=${dayOffset}&eventLimit=3000`,
    ),

  // Takes a Site like the other calls, but its path has no country in it.
  ITEM_CARRY_INFO: ({ store }: Site, primeItemNumber: Id) =>
    itemService(path`/replenishment/api/v2/stores/${store}/primeItemNumbers/${primeItemNumber}`),

  DAILY_SALES_DATA: sales('dailySales'),
  WEEKLY_SALES_DATA: sales('weeklySales'),

  // Group and GTIN share the type Id, so the compiler does not notice if they are swapped. The
  // group comes first here, whereas the action that the locations page dispatches takes the GTIN
  // first.
  ITEM_INFO_LOCATION_AVAILABILITY: ({ country, store }: Site, group: Id, primeGtin14: Id) =>
    itemService(
      path`/locationAvailability/api/v3/countries/${country}/stores/${store}?replenishGroupNumber=${group}&primeGtinNumber=${primeGtin14}`,
    ),

  ITEM_INFO_LOCATION: ({ country, store }: Site, primeGtinNumber: Id) =>
    itemService(
      path`/locations/api/v1/countries/${country}/stores/${store}/primeGtinNumbers/${primeGtinNumber}`,
    ),

  AVAILABILITY: ({ country, store }: Site, group: Id) =>
    itemService(
      path`/availability/api/v2/countries/${country}/stores/${store}/replenishGroupNumbers/${group}`,
    ),

  IN_NODE_LOCATION: ({ country, store }: Site, legacyId: Id) =>
    itemService(path`/legacyLocations/api/v2/countries/${country}/stores/${store}/legacyIDs/${legacyId}`),

  // The caller decides on showSupplyOut, which is written out as true or false; showInTransit is
  // requested each time.
  ITEM_REPLENISHMENT: ({ country, store }: Site, primeItemNumber: Id, showSupplyOut: boolean) =>
    itemService(
      path`/orderplan/api/v2/countries/${country}/stores/${store}/primeItemNumbers/${primeItemNumber}?showSupplyOut=${String(showSupplyOut)}&showInTransit=true`,
    ),

  // The method is named because the helper would otherwise make this a GET, and apiService sends
  // no payload with a GET.
  ITEM_INFO_SHELF_CAP_EDIT: ({ country, store }: Site, primeGtin14: Id) =>
    itemService(
      path`/locations/api/v2/countries/${country}/stores/${store}/primeGtinNumbers/${primeGtin14}/shelfCapEdit`,
      'POST',
    ),

  // The declared return type holds the method to one of the three allowed words.
  REGISTER_ITEM_OUT: ({ country, store }: Site): ServiceRequest => ({
    serviceName: SERVICE_NAME_SECTION_WORK,
    method: 'PUT',
    path: path`/outs/api/v1/countries/${country}/stores/${store}/items`,
  }),

  // The path carries only the site, so anything else the service needs has to travel in the
  // payload.
  IS_ZRA: ({ country, store }: Site): ServiceRequest => ({
    serviceName: SERVICE_NAME_IS_ZRA,
    method: 'POST',
    path: path`/zraconfig/aire/${country}/${store}/isZRADeptCat`,
  }),
};
