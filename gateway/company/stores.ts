/**
 * Describes the company's places, from stores to the home office, and lists the fixed ones that
 * the rest of the program refers to by key. Stock figures are derived from a store's number, and
 * the remote configuration compares a division's code with the one asked for. The records are
 * plain constants, so a changed number or code also changes what is computed from it.
 */
export interface Store {
  /**
   * Digits, kept as text. Opening stock adds `Number(store.number)` to the item number; text that
   * is no number would give NaN, and neither the sold-out nor the backroom case would ever match.
   */
  readonly number: string;
  readonly name: string;
  readonly kind: 'store' | 'distribution center' | 'home office';
  readonly country: string;
  /**
   * The code is compared as text with the third part of a configuration scope, so "1" and "01"
   * would be different divisions.
   */
  readonly division: { readonly code: string; readonly name: string };
  readonly region: string;
  readonly market: string;
  readonly address: {
    readonly line: string;
    readonly city: string;
    readonly state: string;
    readonly postalCode: string;
  };
  readonly phone: string;
  /**
   * An IANA zone name, which also covers daylight saving time, unlike a fixed offset.
   */
  readonly timeZone: string;
  readonly latitude: number;
  readonly longitude: number;
}

/**
 * Both supercenters hold this same object, so an edit here moves them together.
 */
const supercenters = { code: '1', name: 'Korvani Supercenters' };

export const stores = {
  supercenter: {
    number: '100',
    name: 'Alder Creek Supercenter',
    kind: 'store',
    country: 'US',
    division: supercenters,
    region: '12',
    market: '311',
    address: { line: '400 Alder Creek Road', city: 'Peoria', state: 'IL', postalCode: '61615' },
    phone: '309-555-0100',
    timeZone: 'America/Chicago',
    latitude: 40.7731,
    longitude: -89.6312,
  },
  /** Across town from the first. */
  neighbour: {
    number: '205',
    name: 'Riverbend Supercenter',
    kind: 'store',
    country: 'US',
    division: supercenters,
    region: '12',
    market: '311',
    address: { line: '18 Riverbend Parkway', city: 'East Peoria', state: 'IL', postalCode: '61611' },
    phone: '309-555-0105',
    timeZone: 'America/Chicago',
    latitude: 40.6702,
    longitude: -89.5608,
  },
  /** Another division, state and time zone. */
  market: {
    number: '5260',
    name: 'Juniper Street Market',
    kind: 'store',
    country: 'US',
    division: { code: '28', name: 'Korvani Markets' },
    region: '47',
    market: '566',
    address: { line: '2150 Juniper Street', city: 'Fresno', state: 'CA', postalCode: '93721' },
    phone: '559-555-0160',
    timeZone: 'America/Los_Angeles',
    latitude: 36.7378,
    longitude: -119.7871,
  },
  distributionCenter: {
    number: '6094',
    name: 'Prairie Distribution Center',
    kind: 'distribution center',
    country: 'US',
    division: { code: '7', name: 'Korvani Logistics' },
    region: '90',
    market: '901',
    address: { line: '1 Freight Way', city: 'Galesburg', state: 'IL', postalCode: '61401' },
    phone: '309-555-0194',
    timeZone: 'America/Chicago',
    latitude: 40.9478,
    longitude: -90.3712,
  },
  homeOffice: {
    number: '9000',
    name: 'Korvani Home Office',
    kind: 'home office',
    country: 'US',
    division: { code: '99', name: 'Korvani Home Office' },
    region: '99',
    market: '999',
    address: { line: '77 Founders Plaza', city: 'Columbus', state: 'OH', postalCode: '43215' },
    phone: '614-555-0190',
    timeZone: 'America/New_York',
    latitude: 39.9612,
    longitude: -82.9988,
  },
} as const satisfies Record<string, Store>;
