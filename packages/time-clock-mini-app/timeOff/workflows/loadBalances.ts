/*
 * Loads the current associate's time-off balances and stores them in the app's own form. The outer
 * workflow first sees to the server time, then runs the request, whose outcome lands in the linked
 * call record. It reads that record back, transforms the data and stores the result. A transform
 * that gives nothing is written to the same record as a failure.
 */
import { forCurrentUser, latestOnly } from '@velmora/global-store';
import { loadDocument, NO_CLIENT, NO_QIN } from '../../employee/loadDocument';
import { checkKorvaniTimeLoaded } from '../../serverTime/workflows/serverClock';
import { getYmkApi } from '../../services/apiMap';
import { sendApiSuccess } from '../../shared/logging';
import { LinkedSelectors, linkedCalls } from '../../state/linked';
import { getStoreTime, getValidQin } from '../../state/selectors';
import { TorAppActions } from '../../state/timeOffRequest';
import { transformLinkedTorBalances } from '../records/joinRequest';

const NO_ANSWER = 'Did not get response from TOR Balance API';
const actions = linkedCalls.torBalances;
const startLoad = latestOnly();

const getTorBalancesLinked = () =>
  forCurrentUser(async (dispatch, getState) => {
    const qin = getValidQin(getState());
    const today = getStoreTime(getState());
    const api = getYmkApi();
    if (!qin) return void dispatch(actions.failure(NO_QIN));
    if (!today) return void dispatch(actions.failure('Korvani time has not been initialized'));
    if (!api) return void dispatch(actions.failure(NO_CLIENT));
    // Taken after the three checks, so a call that stops at one of them starts no load.
    const { isLatest } = startLoad();
    await dispatch(
      loadDocument({
        actions,
        isWanted: isLatest,
        request: () => api.getLinkedTorBalance(qin, today),
        failures: {
          noAnswer: NO_ANSWER,
          noData: NO_ANSWER,
          refused: statusText => `TOR Balance API request failed with status: ${statusText}`,
          event: 'tor_balances_api_failed',
        },
        log: (data, status) => sendApiSuccess('tor_balances_api_success', { data }, status),
      }),
    );
  });

/** A failure stands in the call's record, where the balances card reads it. */
export const loadTorBalances = () =>
  forCurrentUser(async (dispatch, getState) => {
    // A pocketed device forgets the server time, and without it every further try would fail too.
    await dispatch(checkKorvaniTimeLoaded());
    await dispatch(getTorBalancesLinked());
    // State is read again here because the request reports through the record, not through a
    // return value.
    const { data } = LinkedSelectors.getTorBalancesReq(getState());
    if (!data) return;
    // Just the first node is used. A missing or empty graph hands undefined to the transform.
    const balances = transformLinkedTorBalances(data['@graph']?.[0]);
    dispatch(
      balances
        ? TorAppActions.torBalancesSet(balances)
        : actions.failure('Error transforming Linked TOR Balances'),
    );
  });
