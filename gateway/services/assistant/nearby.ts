/*
 * Answers three lookups: a page of search results, the stores within a radius of a position, and
 * one item's price, stock and shelf locations in a store. Two of them need a known store and
 * refuse with 404 without one, while the search for stores needs just numbers.
 */
import { allStores, findItem, findStore, milesBetween, stores } from '../../company';
import { type Desk, Refusal } from '../../desk';
import { ASSISTANT, type Sources } from './asking';
import { locationsOf, pageOf, search } from './catalogue';

function storeNamed(number = '') {
  const store = findStore(number);
  if (!store) throw new Refusal(404, 'There is no such store');
  return store;
}

/** Further pages of a search, the stores around a place, and an item's stock in each. */
export function addItemLookups(desk: Desk, { company }: Sources) {
  desk.route(
    'GET',
    `${ASSISTANT}/zelq-item-info/v1/item-lookup`,
    ({ query: { query = '', page, storeNbr }, origin }) =>
      pageOf(search(query), query, Number(page) || 0, { company, origin, store: storeNamed(storeNbr) }),
  );

  desk.route('GET', `${ASSISTANT}/zelq-storeinfo/v1/stores/nearby`, ({ query }) => {
    const [latitude, longitude, radius] = [
      Number(query.latitude),
      Number(query.longitude),
      Number(query.radius),
    ];
    // A missing or unreadable number becomes NaN, and NaN survives addition, so one test covers
    // all three.
    if (Number.isNaN(latitude + longitude + radius))
      throw new Refusal(400, 'A position and a radius are needed');
    // milesBetween is given stores, so a copy of one is moved to the asked position.
    const here = { ...stores.supercenter, latitude, longitude };
    // Filtering makes a new array, so the sort leaves `allStores` alone. A store exactly at the
    // radius is included, and sites of another kind are not.
    const nearbyStoresList = allStores
      .filter(store => store.kind === 'store' && milesBetween(here, store) <= radius)
      .sort((one, other) => milesBetween(here, one) - milesBetween(here, other))
      .map(store => ({
        storeNbr: Number(store.number),
        storeType: store.name.split(' ').at(-1),
        storeAddress: `${store.address.line}, ${store.address.city}`,
        distanceInMiles: `${milesBetween(here, store).toFixed(1)} mi`,
        displayPhoneNumber: store.phone,
        callPhoneNumber: store.phone.replace(/\D/g, ''),
        storeStartTime: '6:00 AM',
        storeEndTime: '11:00 PM',
      }));
    return { nearbyStoresList };
  });

  desk.route('GET', `${ASSISTANT}/zelq-item-info/v1/item/nearby`, ({ query }) => {
    const store = storeNamed(query.storeNbr);
    const item = findItem(query.upcNumber ?? '');
    // An unknown item gives an empty object, unlike an unknown store, which has already been
    // refused above.
    if (!item) return {};
    const inventory = { onHandQuantity: company.stock.of(item, store).onHand };
    return { retailPrice: item.price, inventory, itemSalesFloorLocations: locationsOf(item) };
  });
}
