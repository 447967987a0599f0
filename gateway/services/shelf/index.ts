import type { Company } from '../../company';
import { type Desk, Refusal } from '../../desk';
import { addExceptions } from './exceptions';
import { IVX_GATEWAY } from './inventoryGateway';
import { addPrint } from './print';
import { addTrainingPage } from './trainingPage';

export { exceptionItems } from './exceptions';
export { IVX_GATEWAY } from './inventoryGateway';
export { PRINT_ADDRESSES, PRINTERS } from './print';

/** The services behind the shelf tools. */
export function addShelf(desk: Desk, company: Company) {
  const appUsage: unknown[] = [];
  desk.route(
    'POST',
    `${IVX_GATEWAY}/appUsageMetrics`,
    ({ body }) => {
      if (!Array.isArray(body)) throw new Refusal(400, 'The body must be a list of records');
      appUsage.push(...body);
    },
    'bearer',
  );
  addTrainingPage(desk);

  return { appUsage, exceptions: addExceptions(desk, company), print: addPrint(desk) };
}
