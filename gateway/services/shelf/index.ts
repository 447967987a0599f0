/*
 * Registers the shelf tools' services on one desk and hands back what they record, so that a
 * caller can inspect it. The pages are registered too but return nothing.
 */
import type { Company } from '../../company';
import { type Desk, Refusal } from '../../desk';
import { addApprovals } from './approvals';
import { addAvailability } from './availability';
import { addExceptions } from './exceptions';
import { INVENTORY_ADDRESSES, routesAt } from './inventoryGateway';
import { addPrint } from './print';
import { addShelfPage } from './shelfPage';
import { addTrainingPage } from './trainingPage';

export { exceptionItems } from './exceptions';
export { IVX_GATEWAY } from './inventoryGateway';
export { PRINT_ADDRESSES, PRINTERS } from './print';
export { SHELF_PAGE } from './shelfPage';

/** The services behind the shelf tools. */
export function addShelf(desk: Desk, company: Company) {
  // Lives as long as this call's desk, so each `addShelf` starts with an empty list.
  const appUsage: unknown[] = [];
  // `routesAt` returns the function that registers, so the second pair of brackets adds the route
  // at both addresses.
  routesAt(desk, INVENTORY_ADDRESSES, 'bearer')('POST', '/appUsageMetrics', ({ body }) => {
    if (!Array.isArray(body)) throw new Refusal(400, 'The body must be a list of records');
    appUsage.push(...body);
  });
  addTrainingPage(desk);
  addShelfPage(desk);

  return {
    appUsage,
    approvals: addApprovals(desk, company),
    availability: addAvailability(desk, company),
    exceptions: addExceptions(desk, company),
    print: addPrint(desk),
  };
}
