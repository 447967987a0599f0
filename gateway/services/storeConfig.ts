/*
 * Answers a lookup by store number with the store's record, rearranged into the nested shape of
 * the configuration service.
 */
import { findStore, type Store } from '../company';
import { CORE_SERVICES, type Desk } from '../desk';

/**
 * Address and division are taken out of the rest because they are regrouped below. The phone
 * number loses its hyphens, 555-0100 becoming 5550100, and the locale is en-US whatever the
 * country.
 */
const toConfiguration = ({ address, division, ...store }: Store) => ({
  siteId: store.number,
  name: store.name,
  country: store.country,
  division: { code: division.code, description: division.name },
  storeAlignment: { region: store.region, market: store.market },
  location: {
    latitude: store.latitude,
    longitude: store.longitude,
    address: {
      addressLine1: address.line,
      city: address.city,
      state: address.state,
      postalCode: address.postalCode,
      countryCode: store.country,
    },
  },
  contacts: [{ type: 'Primary', phones: [{ number: store.phone.replaceAll('-', '') }] }],
  timeZone: { timeZoneId: store.timeZone },
  language: { locale: 'en-US' },
});

/** The record of a store; no content for a number that is not one of ours. */
export function addStoreConfig(desk: Desk) {
  desk.route('GET', `${CORE_SERVICES}/storeConfigs/v2/store/:number`, ({ params }) => {
    const store = findStore(params.number ?? '');
    return store && toConfiguration(store);
  });
}
