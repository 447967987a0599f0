/*
 * Hands out planogram documents as PDF, lists the printers of a store and accepts print jobs for
 * them. Jobs are checked and then noted in an array, which the caller receives and can go on
 * reading as it fills.
 */
import { findStore } from '../../company';
import { type Desk, Refusal, Reply } from '../../desk';
import { ASSISTANT } from './asking';
import { findPlanogram } from './categories';
import { planogramOf } from './planogram';

/**
 * Request bodies are cast to this without a check of their shape, which is why every field is
 * optional.
 */
interface PrintJob {
  readonly printerInfo?: { readonly hostName?: string; readonly ipAddress?: string };
  readonly planId?: unknown;
  readonly storeNbr?: string;
}

/** The last is switched off, so that a failed print can be tried. */
const PRINTERS = ['Personnel office', 'Backroom', 'Claims (offline)'].map((hostName, index) => ({
  hostName,
  ipAddress: `10.20.0.${31 + index}`,
}));

function checkStore(number = '') {
  if (!findStore(number)) throw new Refusal(404, 'There is no such store');
}

/** The modulars' documents, and the stores' laser printers. Returns what has been printed. */
export function addModulars(desk: Desk) {
  const jobs: PrintJob[] = [];

  desk.route(
    'GET',
    `${ASSISTANT}/zelq-multi-instance/v1/assistant/stream`,
    ({ query: { planogramId = '', type } }) => {
      const category = findPlanogram(planogramId);
      if (!category || type !== 'modPdf') throw new Refusal(404, 'There is no such document');
      return new Reply(200, planogramOf(category, planogramId), { 'content-type': 'application/pdf' });
    },
  );

  desk.route('GET', `${ASSISTANT}/zelq-tavfold/v1/tavfold/printers`, ({ query }) => {
    checkStore(query.storeNbr);
    return { printerInfoList: PRINTERS };
  });

  // The printer is matched by `ipAddress` alone, and the host name is ignored. An unknown store
  // gives 404 before an unknown printer or planogram gives 400.
  desk.route('POST', `${ASSISTANT}/zelq-tavfold/v1/tavfold/print`, ({ body }) => {
    const job = (body ?? {}) as PrintJob;
    const printer = PRINTERS.find(({ ipAddress }) => ipAddress === job.printerInfo?.ipAddress);
    checkStore(job.storeNbr);
    if (!printer || !findPlanogram(job.planId))
      throw new Refusal(400, 'The printer or the planogram is unknown');
    // This compares by identity with the last entry, so adding a printer at the end changes which
    // one fails. It comes before the push, so a failed job is not noted.
    if (printer === PRINTERS.at(-1)) throw new Refusal(502, 'The printer does not answer');
    jobs.push(job);
    return { status: 'QUEUED' };
  });

  return jobs;
}
