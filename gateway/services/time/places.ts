/*
 * Finds company sites by position. The search lists the sites of one country within a given reach,
 * nearest first; the tracking route says at which of the offered stores a position lies. Both
 * measure with the same flat distance, and both read their input through positionIn.
 */
import { allStores, type Store } from '../../company';
import { type Desk, Reply, SERVICES } from '../../desk';
import { fieldsIn } from './requests';

export interface Position {
  readonly latitude: number;
  readonly longitude: number;
}

const METRES_PER_DEGREE = 111_195;
const METRES_PER_MILE = 1609;
/** The building and its car park. */
const STORE_RADIUS_METRES = 300;

const LOCATION_TYPES = { store: '100001', 'distribution center': '100002', 'home office': '100003' };

/** On a flat earth, which is exact enough within a town. */
function metresBetween(one: Position, other: Position) {
  // A degree of longitude shrinks with the cosine of the latitude: at 60 degrees it is half as
  // long as at the equator.
  const east = (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180);
  return Math.hypot(one.latitude - other.latitude, east) * METRES_PER_DEGREE;
}

/**
 * The edge counts as inside. Due north, 300 metres are about 0.0027 degrees.
 */
export const isAt = (position: Position, store: Store) =>
  metresBetween(position, store) <= STORE_RADIUS_METRES;

export function positionIn(record: unknown): Position {
  const fields = fieldsIn(record);
  return { latitude: fields.number('latitude'), longitude: fields.number('longitude') };
}

/** The search for the company's sites around a position, and the tracking service that says at which one it is. */
export function addPlaces(desk: Desk) {
  desk.route(
    'POST',
    `${SERVICES}/Location/Geospatial-Search/v1/geospatial/getlocations/cache`,
    ({ body }) => {
      const position = positionIn(body);
      const fields = fieldsIn(body);
      const country = fields.text('country');
      // The request gives miles: 5 become 8,045 metres.
      const reach = fields.number('distance') * METRES_PER_MILE;
      // The filter makes a new array, so the sort leaves the shared list of stores in its order.
      const nearby = allStores
        .filter(store => store.country === country && metresBetween(position, store) <= reach)
        .sort((one, other) => metresBetween(position, one) - metresBetween(position, other))
        .slice(0, fields.number('numOfLocations'));
      if (nearby.length === 0) return Reply.json(404, { statusCode: 404, message: 'No locations found' });
      return {
        geoLocations: nearby.map(store => ({
          number: Number(store.number),
          name: store.name,
          locationTypeCode: LOCATION_TYPES[store.kind],
        })),
      };
    },
  );

  desk.route('POST', `${SERVICES}/transportation/trackr/v2/track`, ({ body }) => {
    // The first entry of the payload is the one that is read.
    const [entry] = fieldsIn(body).list('payload');
    const position = positionIn(entry);
    const offered = fieldsIn(fieldsIn(entry).record('additionalInfo'))
      .list('stores')
      .map(store => fieldsIn(store).number('id'));
    // The store must be among those offered and within the radius. Numbers are compared, so
    // leading zeros in a store number do not matter. Should two stores qualify, the earlier in the
    // list wins.
    const store = allStores.find(
      candidate => offered.includes(Number(candidate.number)) && isAt(position, candidate),
    );
    return store
      ? { status: 'OK', payload: { stores: [{ id: Number(store.number) }] } }
      : { status: 'ERROR', errors: [{ statusCode: 404, error: 'Not Found', message: 'No store found' }] };
  });
}
