/*
 * Turns the places and prices of a looked-up item into map pins and display texts. Places go
 * through `getLocations` first, which drops those without an aisle, and their texts can then be
 * parsed into pins or joined with shelf positions. For a price the sources are tried in order
 * until one gives a text, so the helpers signal "nothing here" with undefined.
 */
import { entriesOf } from '@velmora/platform/http';
import type { ItemLocation, LookupItem } from '../model/items';
import { formatCurrency2D } from './numbers';

export const ProductType = { variant: 'VARIANT', regular: 'REGULAR' } as const;

export interface MapPin {
  readonly type: 'aisle-section';
  readonly zone: string;
  readonly aisle: string;
  readonly section: string;
  readonly selected: boolean;
}

/** Where an item stands on the sales floor. A place without its aisle is of no use. */
export const getLocations = ({ itemSalesFloorLocations }: Pick<LookupItem, 'itemSalesFloorLocations'>) =>
  entriesOf(itemSalesFloorLocations).filter(({ aisleLocation }) => aisleLocation);

export const getAllAisleLocations = (locations: readonly ItemLocation[]) =>
  locations.map(({ aisleLocation }) => aisleLocation);

export const getAllItemLocations = (items: readonly LookupItem[] = []) =>
  items.flatMap(item => getAllAisleLocations(getLocations(item)));

/** A pin for each text such as "A12-5". */
export const getLocationBreakdown = (locations: readonly string[], selected?: string) =>
  locations.flatMap((location): MapPin[] => {
    // A text that does not match leaves zone and aisle undefined. The pattern also accepts a
    // letter without digits, so the aisle can be empty and is checked below.
    const [, zone, aisle, section = ''] = /([A-Z])(\d*)-(\d*)/.exec(location) ?? [];
    return zone && aisle
      ? [{ type: 'aisle-section', zone, aisle, section, selected: location === selected }]
      : [];
  });

/**
 * The section is ignored, so "A12-5" and "A12-7" both count as "A12". The order of first
 * appearance is kept.
 */
export const getUniqueAisleLocations = (locations: readonly string[]) => [
  ...new Set(getLocationBreakdown(locations).map(({ zone, aisle }) => zone + aisle)),
];

/**
 * "7-3-14" gives dept "7", section "3" and position "14". A missing text gives undefined for all
 * three.
 */
export function splitPositions(modular?: string | null) {
  const [dept, section, position] = modular?.split('-') ?? [];
  return { dept, section, position };
}

/**
 * A reducer step that returns a new list. Without modulars the single empty position still yields
 * one entry, the bare aisle text. The sort covers just this location's entries, so the order of
 * the locations stays.
 */
export function getUniqueLocation(list: readonly string[], { aisleLocation, modulars }: ItemLocation) {
  const positions = modulars?.length ? modulars.map(modular => splitPositions(modular).position) : [''];
  return [...list, ...positions.map(at => (at ? `${aisleLocation}-${at}` : aisleLocation)).sort()];
}

export const getUniqueLocations = (locations: readonly ItemLocation[]) =>
  locations.reduce<readonly string[]>(getUniqueLocation, []);

/**
 * Takes the first location's lowest position in text order, whereas `getFirstProductLocation`
 * takes the first modular as listed. For "7-3-2" and "7-3-14" they pick 14 and 2.
 */
export const getFirstUniqueLocation = (locations: readonly ItemLocation[]) =>
  getUniqueLocations(locations.slice(0, 1))[0];

export const getFirstProductLocation = (locations: readonly ItemLocation[]) => ({
  aisle: locations[0]?.aisleLocation,
  position: splitPositions(locations[0]?.modulars?.[0]).position,
});

/**
 * Gives undefined when an end is missing or 0, or when both are equal, so that the caller moves on
 * to the next source.
 */
export function getVariantPrice(prices: LookupItem['prices']) {
  const [lowest, highest] = [prices?.variant_min?.amount, prices?.variant_max?.amount];
  const isRange = lowest && highest && lowest !== highest;
  return isRange ? `${formatCurrency2D(lowest)} - ${formatCurrency2D(highest)}` : undefined;
}

export const isSoldInStore = ({ domainBuyCode }: LookupItem) =>
  domainBuyCode === 'STORE_ONLY' || domainBuyCode === 'ONLINE_AND_STORE';

export const isOnlineOnly = ({ domainBuyCode }: LookupItem) => domainBuyCode === 'ONLINE_ONLY';

/**
 * A variant priced 5 to 9.5 reads "$5.00 - $9.50". One priced 5 to 5 has no range and shows the
 * primary offer price.
 */
export const getProductPrice = (item: LookupItem) =>
  (item.productType === ProductType.variant ? getVariantPrice(item.prices) : undefined) ??
  formatCurrency2D(item.primaryOfferPrice?.amount) ??
  (isSoldInStore(item) ? 'Check shelf for price' : 'No price available');
