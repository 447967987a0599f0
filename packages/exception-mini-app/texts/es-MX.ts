import type { SameKeys } from '@velmora/texts';
import { enUS } from './en-US';

// The tool has not been translated yet: these few are an earlier English wording.
const esMX: SameKeys<typeof enUS> = {
  ...enUS,
  checkLocation: 'Check these locations:',
  returnItem: 'Return this item to location below',
  workingOnIt: "We're working on fixing it. Please try again later.",
  stockInfoToZRADetail:
    'If the right item is scanned in that location,an in-stock signal is send to ZRA for quicker replenishment.',
};

export default esMX;
