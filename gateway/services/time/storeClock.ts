/*
 * Two read-only routes let a client show a store's time: one hands out the desk's current instant,
 * the other names the zone to render it in, with the country code merely echoed from the query.
 */
import { type Desk, SERVICES } from '../../desk';
import { fieldsIn, storeNamed } from './requests';

/** The official time, and the zone in which a store's clocks show it. */
export function addStoreClock(desk: Desk) {
  desk.route('GET', `${SERVICES}/ymk/tms/v1/korvani-time`, () => ({ utcDate: desk.clock.now() }));

  desk.route(
    'GET',
    `${SERVICES}/Get-ClockConfig/External/v1/TCMaintenanceServices/web/getClockConfig`,
    ({ query }) => {
      const fields = fieldsIn(query);
      const store = storeNamed(fields.text('siteNbr', /^\d+$/));
      return {
        siteNbr: store.number,
        countryCode: fields.text('countryCode', /^[A-Z]{2}$/),
        timeZone: store.timeZone,
      };
    },
  );
}
