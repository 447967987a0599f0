/*
 * Talks to the print service: it looks up label types, locations and case packs, and submits jobs.
 * `setPrintBaseUrl` has to run first, since the client takes address, environment and user from
 * the shared `target`. The requests run inside `guarded`, which logs a failure and gives
 * undefined. Callers can so tell a failed lookup from an empty list, except in `getLabelTypes`,
 * which gives an empty list for both.
 */
import { forEnvironment, setting } from '@velmora/env';
import { serviceClient } from '@velmora/network';
import type { HttpResponse } from '@velmora/platform/http';
import { LabelTypes, type ModularLocation } from './labelTypes';
import { printHttpConstants } from './printHttpConstants';
import { printLoggingService, serviceError } from './reporting';

export type PrintResponse = HttpResponse<{ readonly description?: string; readonly tagID?: string }> & {
  readonly message?: string;
};

const TEST_CONSUMER_ID = 'd5b7f9d1-b3f5-4e0a-94c6-a8e0c2a4c6e8';
const CONSUMER_IDS = {
  dev: TEST_CONSUMER_ID,
  stage: TEST_CONSUMER_ID,
  prod: '2f4b6d8f-0b2d-4f2c-b6e8-d0a2c4e6a8c0',
};

// One for the process: the sheet that was set up last decides.
let target: { baseURL: string; env: string; userId?: string } = { baseURL: '', env: 'prod' };

/**
 * Replaces the whole target, so an argument that is left out goes back to its default and does not
 * keep its earlier value.
 */
export function setPrintBaseUrl(baseURL = '', env = 'prod', userId = 'Default-API-Client') {
  target = { baseURL, env, userId };
}

/**
 * A function, because it reads `target` when called. A plain object would keep the empty address
 * from module load.
 */
const client = serviceClient('IVX_PRINT', () => ({
  baseURL: target.baseURL,
  timeout: 20_000,
  headers: {
    'Content-type': 'application/json',
    'X-Requested-With': 'XMLHttpRequest',
    'cache-control': 'no-cache',
    ping_token_idp: 'yes',
    'user-id': target.userId,
    'kv_consumer.id': setting('printConsumerId', forEnvironment(CONSUMER_IDS, target.env)),
    'kv_qos.correlation_id': 'request-id-1',
    'kv_sec.key_version': '1',
  },
}));

/** Nothing here fails outward: a failure is logged, and gives nothing. */
async function guarded<Result>(failureMessage: string, steps: () => Promise<Result>) {
  try {
    // The `await` is needed: a promise returned without it would reject outside this `try`.
    return await steps();
  } catch (error) {
    printLoggingService.error(failureMessage, serviceError.parseError(error));
    return undefined;
  }
}

/** Not the whole response: its request holds the bearer token. */
const logAnswer = (message: string, { status, data }: HttpResponse) =>
  printLoggingService.info(message, { status, data });

function asList<Entry>(list: readonly Entry[] | undefined): readonly Entry[] {
  // An answer of another shape, such as an error page, counts as a failure and not as an empty
  // list.
  if (!Array.isArray(list)) throw new Error('The answer holds no list');
  return list;
}

export const fetchLabelTypes = (country: string, store: string) =>
  guarded('PRINT FETCH LABEL API ERROR', async () => {
    const response = await client.get<{ templateNames?: string[] }>(
      printHttpConstants.fetchLabelTypesPath(country, store),
    );
    // Logged before the check, so an answer that `asList` refuses can still be read in the log.
    logAnswer('Print, fetch Label Types success, ', response);
    return asList(response.data.templateNames);
  });

export async function getLabelTypes(country: string, store: string): Promise<readonly string[]> {
  const names = new Map<string, string>(Object.entries(LabelTypes));
  // Keeps the order of discovery and drops unknown keys: `['USEBY', 'UNHEARD_OF']` gives `['Use By
  // Label']`.
  return ((await fetchLabelTypes(country, store)) ?? []).flatMap(key => names.get(key) ?? []);
}

export const fetchModSections = (country: string, store: string, gtin: string) =>
  guarded('PRINT FETCH MOD SECTIONS API ERROR', async () => {
    const response = await client.get<ModularLocation[]>(
      printHttpConstants.fetchModSectionsPath(country, store, gtin),
    );
    logAnswer('Print, fetch ModSections success, ', response);
    return asList(response.data);
  });

/** An empty list: the item's case pack is not known. */
export const fetchBclCasePackQty = (country: string, store: string, gtin: string) =>
  guarded('PRINT FETCH CASE PACK QUANTITIES FOR BCL API ERROR', async () => {
    const response = await client.get<{ totalQtyOptions?: { totalQty: number }[] }>(
      printHttpConstants.fetchBclCasePackQtyPath(country, store, gtin),
    );
    logAnswer('Print, fetch case pack quantities success, ', response);
    // A 204 has no body, so it must be handled before `asList`, which would throw. Otherwise `[{
    // totalQty: 12 }]` becomes `[12]`.
    return response.status === 204
      ? []
      : asList(response.data.totalQtyOptions).map(({ totalQty }) => totalQty);
  });

export const submitForPrintService = (labelType: string, body: object, country: string, store: string) =>
  guarded('PRINT SUBMIT API ERROR', async (): Promise<PrintResponse> => {
    // An unknown type throws before the request, so nothing is sent, and the caller gets undefined
    // as for other failures. The search also narrows the string to a key of the path table.
    const known = Object.values(LabelTypes).find(type => type === labelType);
    if (!known) throw new Error(`"${labelType}" is no label type`);
    const response = await client.post<PrintResponse['data']>(printHttpConstants[known](country, store), {
      data: body,
    });
    logAnswer('Print, submit print success, ', response);
    // An answer is no proof of a label: `isPrinted` has to judge its status.
    return response;
  });

/** Whether the printer took the job. Other statuses below 400 carry the reason why it did not. */
export const isPrinted = (response?: Pick<Partial<PrintResponse>, 'status'>) =>
  response?.status === 200 || response?.status === 202;
