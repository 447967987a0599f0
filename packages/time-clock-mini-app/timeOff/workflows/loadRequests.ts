/*
 * Turns the loaded request documents into joined request records and, on demand, into cards for
 * display. For a list it loads the user record, the list, the lookup tables and the deciders in
 * that order, then joins them from one reading of the state. The current and past lists take the
 * same path and differ only in the loaders, selector and store action they bring along.
 */
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { getQrx } from '../../employee/loadRecords';
import { getQrxOf, LinkedSelectors } from '../../state/linked';
import { getValidQin } from '../../state/selectors';
import { TorAppActions } from '../../state/timeOffRequest';
import { transformLinkedTimeOffRequest } from '../records/joinRequest';
import { getTorStatus } from '../records/lookupTables';
import { transformTimeOffRequest } from '../records/requestCards';
import {
  getCurTimeOffRequests,
  getPastTimeOffRequests,
  getTimeOffRequests,
  loadCurTorEmpLinked,
  loadPastTorEmpLinked,
  loadTorJoinFields,
} from './loadDocuments';

const CURRENT = {
  load: getCurTimeOffRequests,
  loadValidators: loadCurTorEmpLinked,
  getHeld: LinkedSelectors.getTorCurReq,
  store: TorAppActions.currentTorsSet,
};
const PAST = {
  load: getPastTimeOffRequests,
  loadValidators: loadPastTorEmpLinked,
  getHeld: LinkedSelectors.getTorPastReq,
  store: TorAppActions.pastTorsSet,
};

/** Fails only when there is no list at all: after a failed reload it gives the earlier one. */
const loadDetails = (list: typeof CURRENT | typeof PAST, givenQin?: string) =>
  forCurrentUser(async (dispatch, getState) => {
    const qin = givenQin || getValidQin(getState());
    // Reads the state afresh at each call. It runs once the user record has been asked for, and
    // again after the other loads, since the held record may have changed during those waits.
    const checkOwner = () => {
      if (!getQrxOf(getState(), qin)) throw new Error('No qrx object loaded');
    };
    await dispatch(getQrx(qin));
    checkOwner();
    await dispatch(list.load());
    await dispatch(loadTorJoinFields());
    await dispatch(list.loadValidators());
    checkOwner();

    // Taken after the last wait, so the list and the tables joined to it come from the same
    // moment.
    const state = getState();
    const { data, errorMsg } = list.getHeld(state);
    // An empty graph is a valid answer and gives an empty list. Only a missing one throws, with
    // the record's own message where there is one.
    if (!data?.['@graph']) throw new Error(errorMsg ?? 'No requests loaded');
    const requests = data['@graph'].map(node =>
      transformLinkedTimeOffRequest(
        node,
        LinkedSelectors.getTorTypeReq(state).data,
        LinkedSelectors.getTorReasonReq(state).data,
        // Without a table of statuses, a rejected or cancelled request would pass for a pending one.
        LinkedSelectors.getTorStatusReq(state).data ?? getTorStatus(),
        LinkedSelectors.getTorValidateRsnReq(state).data,
        LinkedSelectors.getEmpReq(state).data,
      ),
    );
    // A new request is checked against these lists, so they hold only the associate's own.
    if (qin === getValidQin(state)) dispatch(list.store(requests));
    return requests;
  });

export const getCurrentTorDetails = (qin?: string) => loadDetails(CURRENT, qin);
export const getPastTorDetails = (qin?: string) => loadDetails(PAST, qin);

type Details = Awaited<ReturnType<ReturnType<typeof loadDetails>>>;

/**
 * Both lists load side by side and come back as one array, current requests first. If either
 * fails, the whole call rejects, even though the other may already have been stored.
 */
export const getAllTorDetails =
  (qin?: string): FunctionAction<Promise<Details>> =>
  async dispatch =>
    (await Promise.all([dispatch(getCurrentTorDetails(qin)), dispatch(getPastTorDetails(qin))])).flat();

/**
 * The time zone matters only to the cards; the requests are loaded the same way without it.
 */
const asCards =
  (load: typeof getCurrentTorDetails) =>
  (qin?: string, timeZone?: string): FunctionAction<Promise<ReturnType<typeof transformTimeOffRequest>[]>> =>
  async dispatch =>
    (await dispatch(load(qin))).map(request => transformTimeOffRequest(request, timeZone));

export const getCurrentTors = asCards(getCurrentTorDetails);
export const getPastTors = asCards(getPastTorDetails);

export const loadTimeOffRequests = (): FunctionAction<Promise<void>> => dispatch =>
  dispatch(getTimeOffRequests());

/** The review of a request has nothing to send. */
export const addTorReview = (): FunctionAction<null> => () => null;
