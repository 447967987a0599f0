/*
 * Loads the documents behind the time-off screens: the associate's current and past requests, four
 * lookup tables and the records of those who decided the requests. Each step writes its outcome to
 * its own linked call record, and later steps read the earlier records from state. The user record
 * gives the link to the lists, the lists give links to tables and name the deciders, so the order
 * of calls matters. Both lists share one abort controller, through which a newly sent request
 * makes them start over.
 */
import { type FunctionAction, forCurrentUser, type GlobalState } from '@velmora/global-store';
import type { HttpResponse } from '@velmora/platform/http';
import { failuresOf, loadDocument, NO_CLIENT } from '../../employee/loadDocument';
import { employeeIdOf, getQrx, loadEmpIdsCached } from '../../employee/loadRecords';
import { getYmkApi } from '../../services/apiMap';
import type { LookupTable, QrxDocument, RequestsDocument } from '../../services/linkedFormats';
import { sendApiSuccess, sendDebug } from '../../shared/logging';
import { LinkedSelectors, linkedCalls, ownerOf } from '../../state/linked';
import { DlxSelectors } from '../../state/remoteConfig';
import {
  getTorReasonsList,
  getTorStatus,
  getTorTypesList,
  getTorValidateReason,
} from '../records/lookupTables';

const { getQrxReq, getTorCurReq, getTorPastReq } = LinkedSelectors;

/** The folder of a link such as "../ptoRqst/?emp=…". */
function getBaseLinkedPath(link: string | undefined) {
  // "../ptoRqst/?emp=1" splits into "..", "ptoRqst" and "?emp=1", and the middle part gives
  // "ptoRqst/". A link with fewer than three segments gives its last one, so "ptoRqst" comes back
  // unchanged.
  if (!link) return link;
  const segments = link.split('/');
  return segments.length < 3 ? segments.at(-1) : `${segments.slice(1, -1).join('/')}/`;
}

function pastLink(qrx: QrxDocument, state: GlobalState) {
  // The current list names the query for the past one. When it is not held, the query is built
  // from the user record, which is why the current list is best loaded first.
  const query =
    getTorCurReq(state).data?.previousTimeOffRequests ?? `?emp=${qrx['@graph']?.[0]?.emp}&previous=true`;
  // The path must exist here, as undefined would be joined as text. loadRequestList checks that
  // before it builds a link.
  return getBaseLinkedPath(qrx.paidTimeOffRequests) + query;
}

const REQUEST_LISTS = {
  current: {
    actions: linkedCalls.curTor,
    getHeld: getTorCurReq,
    logField: 'torCurReq',
    link: (qrx: QrxDocument) => qrx.paidTimeOffRequests ?? '',
  },
  past: { actions: linkedCalls.pastTor, getHeld: getTorPastReq, logField: 'torPastReq', link: pastLink },
};

/**
 * Shared by both lists, so one abort reaches whichever of them is on its way.
 */
let listsOnTheirWay = new AbortController();

/** A request that was sent is newer than any list on its way. */
export function askForListsAgain() {
  // The aborted calls ask again with whatever controller stands here. Their catch handlers run
  // only after this function has returned, so by then they find the new one.
  listsOnTheirWay.abort();
  listsOnTheirWay = new AbortController();
}

/** The requests of the associate whose user record is held. */
const loadRequestList = (name: keyof typeof REQUEST_LISTS) =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    const { actions, getHeld, logField, link } = REQUEST_LISTS[name];
    // The promise is split off so that the debug entry holds plain record fields.
    const { promise, ...held } = getHeld(getState());
    sendDebug(`tor_${name}_api_req`, { [logField]: held });
    // A load already on its way is joined, not repeated. Held data does not stop a new load,
    // unlike with the lookup tables.
    if (promise) return void (await promise);

    const qrx = getQrxReq(getState()).data;
    const api = getYmkApi();
    if (!qrx?.paidTimeOffRequests) return void dispatch(actions.failure('No qrx object loaded'));
    if (!api) return void dispatch(actions.failure(NO_CLIENT));
    // Each try takes the present signal and builds the link anew. After an abort it asks again as
    // long as the user is the same; other errors go on to loadDocument.
    const ask = (): Promise<HttpResponse<RequestsDocument | undefined>> => {
      const { signal } = listsOnTheirWay;
      return api.getLinkedApi<RequestsDocument>(link(qrx, getState()), signal).catch(error => {
        if (signal.aborted && isSameUser()) return ask();
        throw error;
      });
    };
    await dispatch(
      loadDocument<RequestsDocument>({
        actions,
        request: ask,
        failures: failuresOf(`${name} TOR`, `tor_${name}_api_failed`, 'JSON'),
        // Compares the owner of the user record held now with the owner at the start, so that an
        // answer for one associate is not taken for another's.
        isWanted: state => ownerOf(getQrxReq(state).data) === ownerOf(qrx),
        log: (data, status) => sendApiSuccess(`tor_${name}_api_success`, { data }, status),
      }),
    );
  });

export const getCurTimeOffRequests = () => loadRequestList('current');
export const getPastTimeOffRequests = () => loadRequestList('past');

/**
 * Each entry pairs a call record with its local table and its failure texts. The last one has no
 * linkName, and that absence is what selects its own API call in loadLookupTable.
 */
const LOOKUP_TABLES = [
  {
    actions: linkedCalls.torType,
    getHeld: LinkedSelectors.getTorTypeReq,
    getLocal: getTorTypesList,
    linkName: 'allTimeOffTypes',
    defaultLink: 'tofftyp',
    failures: failuresOf('TOR Type', 'tor_types_api_failed'),
    log: (data: LookupTable) => sendDebug('tor_types_api_success', { data }),
  },
  {
    actions: linkedCalls.torReason,
    getHeld: LinkedSelectors.getTorReasonReq,
    getLocal: getTorReasonsList,
    linkName: 'allTimeoffReasons',
    defaultLink: 'timeoffReason',
    failures: failuresOf('TOR reason', 'tor_reasons_api_failed'),
    log: (data: LookupTable) => sendDebug('tor_reasons_api_success', data),
  },
  {
    actions: linkedCalls.torStatus,
    getHeld: LinkedSelectors.getTorStatusReq,
    getLocal: getTorStatus,
    linkName: 'allTimeoffStatuses',
    defaultLink: 'timeoffStatus',
    failures: failuresOf('TOR Status', 'tor_get_status_api_failed'),
  },
  {
    actions: linkedCalls.torValidateRsn,
    getHeld: LinkedSelectors.getTorValidateRsnReq,
    getLocal: getTorValidateReason,
    failures: failuresOf('TOR Validate RSN', 'tor_validate_Rsn_api_failed'),
  },
] as const;

const loadLookupTable = (table: (typeof LOOKUP_TABLES)[number]) =>
  forCurrentUser(async (dispatch, getState) => {
    const state = getState();
    const { data, promise } = table.getHeld(state);
    // A table that is held or on its way is not asked for again. With data but no promise, the
    // await ends at once.
    if (data || promise) return void (await promise);
    if (DlxSelectors.getLoadJoinDataFromLocal(state))
      return void dispatch(table.actions.success(table.getLocal()));

    const api = getYmkApi();
    if (!api) return void dispatch(table.actions.failure(NO_CLIENT));
    // Either list can supply the table links. With neither held, the default is used, so the types
    // are asked for at "tofftyp".
    const links = getTorCurReq(state).data ?? getTorPastReq(state).data;
    const request = () =>
      'linkName' in table
        ? api.getLinkedApi<LookupTable>(links?.[table.linkName] ?? table.defaultLink)
        : api.getLinkedValidateRsn();
    await dispatch(loadDocument<LookupTable>({ ...table, request }));
  });

/** The four lookup tables, each once. */
export const loadTorJoinFields = (): FunctionAction<Promise<unknown>> => dispatch =>
  Promise.all(LOOKUP_TABLES.map(table => dispatch(loadLookupTable(table))));

/** The records of those who decided these requests. An undecided one names "emp:0". */
const loadValidators =
  (...lists: (typeof getTorCurReq)[]): FunctionAction<Promise<void>> =>
  (dispatch, getState) => {
    const nodes = lists.flatMap(getHeld => getHeld(getState()).data?.['@graph'] ?? []);
    // The set asks for each decider once, however many requests they decided. The length test
    // drops an empty id and those of one character, such as "0".
    const ids = new Set(nodes.map(node => employeeIdOf(node.timeoffValidateEmp)));
    return dispatch(loadEmpIdsCached([...ids].filter(id => id.length > 1)));
  };

export const loadCurTorEmpLinked = () => loadValidators(getTorCurReq);
export const loadPastTorEmpLinked = () => loadValidators(getTorPastReq);

/** All that there is to a list of requests. A step that fails tells so in its own record, and the others go on. */
export const getTimeOffRequests = () =>
  forCurrentUser(async dispatch => {
    // The lists need the link in the user record, the past list prefers the query in the current
    // one, the tables take their links from the lists, and the deciders are read from the nodes of
    // both.
    await dispatch(getQrx());
    await dispatch(getCurTimeOffRequests());
    await dispatch(getPastTimeOffRequests());
    await dispatch(loadTorJoinFields());
    await dispatch(loadValidators(getTorCurReq, getTorPastReq));
  });
