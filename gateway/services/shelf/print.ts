/*
 * Offers the label printing service: it lists templates, tells an item's locations and case packs,
 * and takes print jobs. One table drives both the list of names and the job routes, so a new entry
 * there is enough to add a label. An accepted job is kept in `jobs`, which also decides whether a
 * case label may be printed again.
 */
import type { Item, Person, Store } from '../../company';
import { type Desk, Refusal, Reply } from '../../desk';
import { IVX_GATEWAY, itemOf, modLocationOf, requireHeaders, routesAt, storeOf } from './inventoryGateway';

export const PRINT_ADDRESSES = { external: `${IVX_GATEWAY}/print`, internal: '/inventory/print' };

/** The portable printers that every store has. */
export const PRINTERS = ['AC3FA41B2C3D', 'AC3FA45E6F70'] as const;

interface JobBody {
  readonly printerInfo?: { readonly macAddress?: unknown };
  readonly gtin?: string;
  readonly modSections?: unknown;
  readonly quantity?: unknown;
  readonly currentDate?: unknown;
  readonly tagID?: string | null;
  readonly totalQty?: unknown;
}

export interface PrintJob {
  readonly template: string;
  readonly item: Item;
  readonly store: Store;
  readonly by: Person;
  readonly body: JobBody;
  readonly tagID?: string;
}

/**
 * Refuses zero, fractions and numbers sent as text: 12 passes, "12" does not.
 */
const isCount = (value: unknown) => Number.isInteger(value) && Number(value) > 0;
const always = () => true;
/**
 * An explicit null is accepted, but a body that leaves `modSections` out is incomplete.
 */
const hasLocations = ({ modSections }: JobBody) => modSections === null || Array.isArray(modSections);
const hasQuantity = ({ quantity }: JobBody) => isCount(quantity);

const V1 = '/api/v1/countries/:country/stores/:store';

/**
 * Keyed by template name: the path that takes its jobs, and the check that the body holds what the
 * label needs.
 */
const TEMPLATES: Readonly<Record<string, readonly [path: string, isComplete: (body: JobBody) => boolean]>> = {
  NEW1LLAP: [`${V1}/portable/shelfLabel`, hasLocations],
  RASMU3PP: [`${V1}/portable/rollbackShelfLabel`, hasLocations],
  CLEARUOM: [`${V1}/portable/clearanceLabel`, hasLocations],
  PORTPRO: [`${V1}/portable/produceLabel`, hasLocations],
  BACKROOMV2: [
    `${V1.replace('v1', 'v2')}/backroomCaseLabel`,
    ({ tagID, totalQty }) => Boolean(tagID) || isCount(totalQty),
  ],
  USEBY: [`${V1}/useBy`, body => hasQuantity(body) && /^\d{4}-\d\d-\d\d$/.test(String(body.currentDate))],
  CLEAR1X1: [`${V1}/portable/oneByOneLabel`, hasQuantity],
  LBLINV: [`${V1}/portable/inventoryPrepLabel`, always],
  REACT: [`${V1}/react`, always],
  CIRCLE: [`${V1}/circleJewelry`, always],
};

const FIRST_TAG_ID = 8_100_001;

/** The job was understood, and did not reach a printer. */
const notPrinted = (description: string) => Reply.json(207, { description });

export function addPrint(desk: Desk) {
  const jobs: PrintJob[] = [];
  const route = routesAt(desk, PRINT_ADDRESSES);

  route('GET', `${V1}/application/itemInfo/labelDiscovery`, request => {
    storeOf(request);
    return { templateNames: Object.keys(TEMPLATES) };
  });

  route('GET', `${V1}/gtin/:gtin/modSections`, request => {
    storeOf(request);
    const item = itemOf(request.params.gtin);
    return item.places.map(place => modLocationOf(item, place));
  });

  // Items take turns: one case pack, two, and none that is known.
  route('GET', `${V1}/gtin/:gtin/casePackQuantities`, request => {
    storeOf(request);
    const { itemNumber, casePack } = itemOf(request.params.gtin);
    // The last three digits decide: an item number ending in 125 gives 125 % 3 = 2, so both one
    // and two case packs are offered; one ending in 126 gives 0, the empty list, and the handler
    // returns undefined.
    const options = [[], [casePack], [casePack, casePack * 2]][(itemNumber % 1000) % 3];
    return options?.length ? { totalQtyOptions: options.map(totalQty => ({ totalQty })) } : undefined;
  });

  for (const [template, [path, isComplete]] of Object.entries(TEMPLATES)) {
    route('POST', path, request => {
      requireHeaders(request, 'user-id', 'kv_sec.key_version');
      const store = storeOf(request);
      const body = (request.body ?? {}) as JobBody;
      const item = itemOf(body.gtin);
      if (!isComplete(body)) throw new Refusal(400, 'The job lacks what this label needs');

      // The known addresses are in capitals, so lower case is accepted too. A missing address
      // becomes the text UNDEFINED, matches no printer and ends in a 207.
      const macAddress = String(body.printerInfo?.macAddress).toUpperCase();
      if (!PRINTERS.some(printer => printer === macAddress))
        return notPrinted(`Failed to submit a PRNQ printing job: no printer has the address ${macAddress}`);
      // A reprint has to name a label that this same store printed earlier; null skips the check
      // and asks for a new label.
      if (body.tagID && !jobs.some(job => job.tagID === body.tagID && job.store === store))
        return notPrinted(`No case label has the id ${body.tagID}`);

      // The number of jobs so far makes each new id differ: the first job gets 8100001, and if two
      // jobs came before, the next gets 8100003. A reprint keeps its id, and other templates have
      // none.
      const tagID =
        template === 'BACKROOMV2' ? (body.tagID ?? String(FIRST_TAG_ID + jobs.length)) : undefined;
      // Reached only after every check, so a job answered with 207 leaves no entry and uses up no
      // id.
      jobs.push({ template, item, store, by: request.person, body, tagID });
      return Reply.json(202, { description: 'The job was sent to the printer', tagID });
    });
  }

  /** `jobs` is what was printed, oldest first. */
  return { jobs };
}
