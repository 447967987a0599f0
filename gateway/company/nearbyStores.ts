/*
 * Supplies the stores around store 100 and measures the distance between two stores. Each row of
 * the table becomes a copy of the supercenter with its own number, name, address, phone and
 * position, so whatever else the supercenter has, such as its time zone, holds for them too. The
 * neighbour is taken over as the object it is.
 */
import { type Store, stores } from './stores';

/** Number, name, street, town, postal code, latitude, longitude. */
const NEARBY = [
  [318, 'Willow Knolls', '2200 Willow Knolls Drive', 'Peoria', '61614', 40.7935, -89.5831],
  [442, 'Dunlap Crossing', '905 Cedar Hills Drive', 'Dunlap', '61525', 40.8617, -89.6787],
  [577, 'Bartonville', '61 Garfield Avenue', 'Bartonville', '61607', 40.6503, -89.652],
  [731, 'Cherry Tree', '1480 Cherry Tree Lane', 'Washington', '61571', 40.7036, -89.4073],
  [864, 'Pumpkin Field', '330 Harvest Road', 'Morton', '61550', 40.6128, -89.4593],
  [1029, 'Chillicothe', '712 Truitt Avenue', 'Chillicothe', '61523', 40.9223, -89.4862],
  [1186, 'Court Street', '3015 Court Street', 'Pekin', '61554', 40.5675, -89.6407],
  [1340, 'Eureka Lake', '95 Lake Road', 'Eureka', '61530', 40.7214, -89.2729],
  [1593, 'Canton', '1820 North Main Street', 'Canton', '61520', 40.5581, -90.0351],
  [2074, 'Prairie View', '48 Prairie View Drive', 'Normal', '61761', 40.5142, -88.9906],
  [2611, 'Kewanee', '640 Tenney Street', 'Kewanee', '61443', 41.2456, -89.9248],
] as const;

/** The other stores of store 100's market. */
export const nearbyStores: readonly Store[] = [
  stores.neighbour,
  ...NEARBY.map(([number, name, line, city, postalCode, latitude, longitude], index) => ({
    ...stores.supercenter,
    number: String(number),
    name: `${name} Supercenter`,
    address: { line, city, state: 'IL', postalCode },
    phone: `309-555-01${10 + index}`,
    latitude,
    longitude,
  })),
];

/**
 * Fits a degree of latitude; a difference in longitude must be shrunk before it is multiplied by
 * this.
 */
const MILES_PER_DEGREE = 69.09;

/** On a flat earth, which is exact enough within a market. */
export function milesBetween(one: Store, other: Store) {
  // Degrees of longitude narrow with the cosine of the latitude: near 40.7 degrees one is about 52
  // miles. Only the first store's latitude counts, so swapping the stores can change the result
  // very slightly.
  const east = (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180);
  // Stores 318 and 442 lie 0.068 degrees apart northward and 0.072 eastward after shrinking, which
  // makes about 6.9 miles.
  return Math.hypot(one.latitude - other.latitude, east) * MILES_PER_DEGREE;
}
