/*
 * Tells where an item lies in a store, which place an aisle label belongs to, and changes how much
 * a shelf position holds. The places come from the catalogue, while the capacities come from the
 * shared shelves object, which lays the associates' changes over the planned values. An accepted
 * edit therefore shows in the next availability answer, both in the position and in the total.
 */
import { type Company, items } from '../../company';
import type { Desk } from '../../desk';
import { CodedRefusal, type ItemRoute, itemOfGroup, STORE, wrongInput } from './access';
import { alertsOf } from './alerts';
import { itemOf } from './lookups';
import { aisleLabelOf, binsOf, nameOf, placesOf, type Shelves, sglnOf } from './shelves';

/** No shelf holds more: a larger capacity is refused for its position. */
const LARGEST_CAPACITY = 200;

/**
 * The body is only cast to this type, so the fields are optional and the handler has to check them
 * itself.
 */
interface ShelfCapEdit {
  readonly sgln195?: string;
  readonly userId?: string;
  readonly positionEdits?: readonly { readonly position: number; readonly capacity: number }[];
}

export function addLocations(route: ItemRoute, { clock }: Desk, { stock }: Company, shelves: Shelves) {
  route('GET', `/locationAvailability/api/v3${STORE}`, ({ query }, store) => {
    const item = itemOfGroup(query.replenishGroupNumber);
    // Compares the objects themselves, which works as long as both lookups hand out the same
    // catalogue object.
    if (item !== itemOf(query.primeGtinNumber)) throw wrongInput('The GTIN is not of this group');
    const displayType = item.itemNumber % 2 ? 'Feature' : 'Flex';
    const positions = shelves.positionsOf(item, store);
    // The first place is the item's own shelf and carries the positions. Later places are displays
    // with empty mods. Position 5 in section A3-2 is named "A3-2-5".
    const salesFloorLocations = placesOf(item).map((place, index) => ({
      zone: place.zone,
      aisle: String(place.aisle),
      section: String(place.section),
      sgln195: sglnOf(place, store),
      displayName: nameOf(place),
      locationType: index === 0 ? 'Modular' : displayType,
      mods:
        index === 0
          ? positions.map(mod => ({ ...mod, displayName: `${nameOf(place)}-${mod.position}` }))
          : [],
    }));
    // Adds up the capacities after any edits. A shelf for 24 with a case pack of 6 and a display
    // gives 18 + 6 = 24.
    const fillOutQty = positions.reduce((total, { capacityCnt }) => total + capacityCnt, 0);
    return {
      data: {
        availabilityEnvelope: {
          availability: {
            backroomAvailability: binsOf(item, stock.of(item, store).backroom),
            topStockAvailability: [],
          },
        },
        locationEnvelope: { locations: { salesFloorLocations, fillOutQty } },
        alerts: alertsOf(item, 'locations', clock.now()),
      },
    };
  });

  route('GET', `/legacyLocations/api/v2${STORE}/legacyIDs/:label`, ({ params }, store) => {
    // Searches the places of the whole catalogue and takes the first match, so "LOC-A3-2" finds
    // zone A, aisle 3, section 2. New items contribute no places.
    const place = items.flatMap(placesOf).find(one => aisleLabelOf(one) === params.label);
    if (!place) throw new CodedRefusal(404, 'SL101', 'No such location');
    return { sgln195: sglnOf(place, store), locationName: nameOf(place) };
  });

  route(
    'POST',
    `/locations/api/v2${STORE}/primeGtinNumbers/:gtin/shelfCapEdit`,
    ({ params, body, person }, store) => {
      const item = itemOf(params.gtin);
      // Without the fallback a missing body would fail in the destructuring and not reach the
      // refusal below.
      const { sgln195, userId, positionEdits } = (body ?? {}) as ShelfCapEdit;
      if (!userId || !Array.isArray(positionEdits)) throw wrongInput('userId and positionEdits are needed');
      // Only the item's own shelf can be edited, not a display. The code also holds the store
      // number, so one from another store is refused too.
      if (sgln195 !== sglnOf(item.places[0], store))
        throw wrongInput('The item has no shelf in this location');

      // Edits are judged one by one, and a refused one leaves the others in force. The positions
      // are read again for each, so two edits of one position chain: 12 to 20, then 20 to 30.
      const outcomes = positionEdits.map(({ position, capacity }) => {
        const held = shelves.positionsOf(item, store).find(one => one.position === position);
        // The range is tested in the positive and then negated, so that undefined or NaN fails as
        // well. 0 and 200 pass, 201 does not.
        if (!held || !(capacity >= 0 && capacity <= LARGEST_CAPACITY)) return { position, successful: false };
        shelves.change(item, store, {
          position,
          from: held.capacityCnt,
          to: capacity,
          time: clock.now(),
          by: person,
        });
        return { position, successful: true };
      });
      return { data: { outcomes } };
    },
  );
}
