/*
 * Loads the two kinds of linked records, for users and for employees, into the store, and asks the
 * service only for what is not held there. Before deciding, each loader waits for a request of its
 * kind that is already running, then reads the state afresh. Failures end up in the state and the
 * log, and callers look for the record in the store afterwards.
 */
import { forCurrentUser } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { getYmkZqClockAuthApi } from '../services/apiMap';
import type { YmkZqClockAuthApi } from '../services/clients';
import type { EmployeeDocument, QrxDocument } from '../services/linkedFormats';
import { Status } from '../shared/enums';
import { sendApiFailureError, sendApiSuccess, sendNonFatalLogs } from '../shared/logging';
import { getQrxOf, LinkedSelectors, linkedCalls, ownerOf } from '../state/linked';
import { getValidQin } from '../state/selectors';
import { failuresOf, loadDocument, NO_CLIENT, NO_QIN } from './loadDocument';

/**
 * Makes a copy for the log with name and email blanked. The document that goes to the state keeps
 * both.
 */
const masked = (qrx: QrxDocument) => ({
  ...qrx,
  '@graph': qrx['@graph']?.map(node => ({ ...node, qrxName: '***', qrxEmail: '***' })),
});

/** Loads the user record of an associate, by default of the one who is signed in, unless it is held. */
export const getQrx = (givenQin?: string) =>
  forCurrentUser(async (dispatch, getState) => {
    const qin = givenQin || getValidQin(getState());
    const { promise } = LinkedSelectors.getQrxReq(getState());
    if (promise) await promise;
    // Read again because the wait may have changed it. A failure from before this call, with
    // nothing to wait for, does lead to a new request.
    const { status } = LinkedSelectors.getQrxReq(getState());
    // A failure that was waited for is not tried again by each who waited.
    if (status === Status.failed ? promise : getQrxOf(getState(), qin)) return;

    const api = getYmkZqClockAuthApi();
    if (!qin) return void dispatch(linkedCalls.qrx.failure(NO_QIN));
    if (!api) return void dispatch(linkedCalls.qrx.failure(NO_CLIENT));
    await dispatch(
      loadDocument<QrxDocument>({
        actions: linkedCalls.qrx,
        request: () => api.getLinkedQrx(qin),
        failures: failuresOf('qrx', 'get_qrx_api_failed'),
        // An answer that belongs to another QIN is stored as a failure, not as this associate's
        // record.
        isValid: qrx => ownerOf(qrx) === qin,
        log: (qrx, code) => sendApiSuccess('get_qrx_api_success', { data: masked(qrx) }, code),
      }),
    );
  });

/**
 * Turns "emp:123" into "123", leaves a bare "123" as it is, and gives an empty text for a missing
 * reference.
 */
export const employeeIdOf = (reference: string | undefined) => reference?.replace('emp:', '') ?? '';

/**
 * Looks at the first node of each document. The id must come without its prefix, as employeeIdOf
 * gives it.
 */
export const findEmployee = (held: readonly EmployeeDocument[] | null, id: string) =>
  held?.map(document => document['@graph']?.[0]).find(node => node && employeeIdOf(node['@id']) === id);

/**
 * Gives a list of one record or none and does not reject, so one failed request can't spoil the
 * others that are awaited together with it.
 */
async function fetchEmployee(api: YmkZqClockAuthApi, id: string): Promise<EmployeeDocument[]> {
  try {
    const { status, data } = await api.getLinkedEmp(id);
    return status === 200 && data?.['@graph']?.[0] ? [data] : [];
  } catch (error) {
    const message = `getLinkedEmpTryCatch failed: ${errorMessage(error)}`;
    sendNonFatalLogs(message);
    sendApiFailureError('load_emp_api_failed', error, message);
    return [];
  }
}

/** Loads those of these employee records that are not held yet. */
export const loadEmpIdsCached = (ids: readonly string[] = []) =>
  forCurrentUser(async (dispatch, getState) => {
    const { create, success, failure } = linkedCalls.emp;
    const held = () => LinkedSelectors.getEmpReq(getState());
    // A loop, because another caller that waited for the same request may have started the next
    // one by the time this one goes on.
    while (held().promise) await held().promise;

    // Worked out after the wait, so records that the other request brought are not asked for
    // again.
    const missing = ids.filter(id => !findEmployee(held().data, id));
    if (missing.length === 0) return void dispatch(success([]));
    const api = getYmkZqClockAuthApi();
    if (!api) return void dispatch(failure('Ymk ZQ Api has not been initialized'));

    await dispatch(dispatchLoad => {
      // Partial success counts as success. If two are missing and one fails, the answers [[a], []]
      // flatten to [a], which is stored; a failure is set only when none came.
      const pending = Promise.all(missing.map(id => fetchEmployee(api, id))).then(answers => {
        const records = answers.flat();
        dispatchLoad(
          records.length ? success(records) : failure('Invalid TOR emp response received from the server'),
        );
      });
      // The requests are already under way here, but their outcome is handled in a later
      // microtask, so create reaches the store before success or failure.
      dispatchLoad(create(pending));
      return pending;
    });
  });
