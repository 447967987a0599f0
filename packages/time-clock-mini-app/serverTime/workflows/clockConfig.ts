/*
 * Settles the time zone for a store and records it in the time state. When the caller names no
 * store, a zone already held is taken if it belongs to the current store and that store isn't on
 * the forced list; otherwise the Clock Config API is asked. Success and failure both end as
 * `TimeActions`, so callers await the promise and then read the state, as nothing is returned.
 */
import { forCurrentUser, type GlobalState } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { getTimeConfigApi } from '../../services/apiMap';
import { sendApiSuccess, sendError, sendNonFatalLogs } from '../../shared/logging';
import { GlobalSelectors } from '../../state/globalSelectors';
import { DlxSelectors } from '../../state/remoteConfig';
import { TimeActions } from '../../state/time';

const FAILURE_EVENT = 'get_clock_config_failure';
const NO_ANSWER = 'Failed to get a response from Clock Config API';

/** Stores whose zone is known to be wrong in the store configuration. */
const isListed = (store: string, list: unknown) =>
  typeof list === 'string' && list.split(',').includes(store);

/** The configuration held may be another store's: after a failed fetch, and while support staff impersonate. */
function getConfiguredZone(state: GlobalState, store: string) {
  // With no site loaded the store is compared with itself, so the held zone counts. Comparing as
  // numbers lets '0071' match 71.
  const configured = GlobalSelectors.getSiteData(state).data?.siteId ?? store;
  return Number(configured) === Number(store) ? GlobalSelectors.getTimeZoneId(state) : undefined;
}

/** Finds the time zone of the associate's store, or of the given one. */
export const getClockConfig = (siteId?: string, isQuiet = false) =>
  forCurrentUser(async (dispatch, getState) => {
    const fail = (text: string) => void dispatch(TimeActions.clockConfigReqFailure(text));
    const state = getState();
    const store = siteId || GlobalSelectors.getSiteId(state) || '';
    const storeZone = getConfiguredZone(state, store);
    // A store passed in goes to the API even if the state holds a zone for it. This shortcut
    // stands before the user check, so it needs no user.
    if (!siteId && storeZone && !isListed(store, DlxSelectors.getForceClockConfigList(state))) {
      dispatch(TimeActions.clockConfigReqSuccess(storeZone));
      return;
    }
    if (!GlobalSelectors.getUser(state) || !store) return fail('The store holds no user or store number');
    const api = getTimeConfigApi();
    if (!api) return fail('Time Config Api has not been initialized');

    // A quiet call leaves out this action alone; its success or failure is still dispatched.
    if (!isQuiet) dispatch(TimeActions.createClockConfigReq());
    try {
      const { status, data } = await api.getClockConfig(store, GlobalSelectors.getUserCountryCode(state));
      if (status !== 200) {
        const errReason = `Clock Config API request failed with status: ${status}`;
        sendError(FAILURE_EVENT, { message: 'get_clock_config_non_200', responseCode: status, errReason });
        return fail(errReason);
      }
      if (!data?.timeZone) {
        sendError(FAILURE_EVENT, {
          message: 'get_clock_config_no_response',
          responseCode: status,
          errReason: data,
        });
        return fail('Did not get valid response from Clock Config API');
      }
      sendApiSuccess('get_clock_config_success', { data }, status);
      dispatch(TimeActions.clockConfigReqSuccess(data.timeZone));
    } catch (error) {
      const errReason = errorMessage(error);
      const message = `${NO_ANSWER}: ${errReason}`;
      const { stack, name } = error as Partial<Error>;
      sendNonFatalLogs(message);
      sendError(FAILURE_EVENT, { message, errReason, stack, code: name });
      // The state gets the general text, while the particular reason goes to the logs.
      fail(NO_ANSWER);
    }
  });
