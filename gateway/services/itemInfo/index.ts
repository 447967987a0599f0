/*
 * Puts the item services together and answers the discovery call. Discovery stands without a
 * prefix, while the other routes share one. The shelves and the list of outs are created once and
 * handed on, so that the history reads the same state as the services that use them.
 */
import type { Company } from '../../company';
import type { Desk } from '../../desk';
import { PRINT_ADDRESSES } from '../shelf';
import { ITEM_SERVICES, itemRoutes } from './access';
import { addHistory } from './history';
import { addLocations } from './locations';
import { addLookups } from './lookups';
import { addOrders } from './orders';
import { addOuts } from './outs';
import { createShelves } from './shelves';

export { aisleLabelOf } from './shelves';

/** The item services, and the discovery that tells where they are on the caller's network. */
export function addItemInfo(desk: Desk, company: Company) {
  itemRoutes(desk)(
    'GET',
    '/discovery/countries/US/divisions/1/stores/:store/users/:user',
    ({ internal, origin }) => {
      // A caller on the store network gets the internal path with /internal in front, anyone else
      // the external path. Both start with the origin of the request, so the address fits the way
      // the caller came.
      const addressOf = (addresses: typeof ITEM_SERVICES) =>
        origin + (internal ? `/internal${addresses.internal}` : addresses.external);
      const ownServices = ['itemInfo', 'sectionWork', 'zra'].map(name => ({
        name,
        matchUrl: `${addressOf(ITEM_SERVICES)}/${name}`,
      }));
      return {
        endpoints: { serviceList: [...ownServices, { name: 'print', matchUrl: addressOf(PRINT_ADDRESSES) }] },
      };
    },
  );

  const route = itemRoutes(desk, '/itemInfo');
  const shelves = createShelves();
  // Has to come before addHistory, which takes the list returned here.
  const outs = addOuts(desk);
  addLookups(route, desk, company);
  addLocations(route, desk, company, shelves);
  addOrders(route, desk);
  addHistory(route, desk, company, shelves, outs);

  return { outs, shelves };
}
