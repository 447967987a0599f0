/*
 * Fills the list of reasons to choose from when punches are edited, either from the app's own list
 * or from the service. A request runs only if none is loading, and once started it ends in success
 * or failure, so the loading state does not linger.
 */
import { forCurrentUser } from '@velmora/global-store';
import { isRecordList } from '@velmora/platform/http';
import { getPunchMicroserviceApi } from '../../services/apiMap';
import { Status } from '../../shared/enums';
import { sendApiSuccess, sendEvent } from '../../shared/logging';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { DlxSelectors } from '../../state/remoteConfig';
import { getPunchEditReasons } from '../rules/editReasons';
import { NO_CLIENT, reportError, reportRefusal } from './reports';

export const getEditReasons = () =>
  forCurrentUser(async (dispatch, getState) => {
    const fail = (text: string) => void dispatch(PunchLogActions.punchEditReasonsReqFailure(text));
    // Comes before the check for a client, so the local list works without one. The 200 lets it
    // pass for an answer of the service.
    if (DlxSelectors.getPunchEditReasonsDataFromLocal(getState()))
      return void dispatch(PunchLogActions.punchEditReasonsReqSuccess(200, getPunchEditReasons()));
    const api = getPunchMicroserviceApi();
    if (!api) return fail(NO_CLIENT);
    if (PunchLogSelectors.getPunchEditReasonsStatus(getState()) === Status.loading) return;

    dispatch(PunchLogActions.punchEditReasonsReqCreate());
    try {
      const { status, data } = await api.getPunchEditReasonsRequest();
      // The third list may be missing and then counts as empty; the first two get no such default.
      if (
        status !== 200 ||
        !data ||
        ![data.editReasons, data.rejectReasons, data.nonSelfEditReasons ?? []].every(isRecordList)
      ) {
        reportRefusal('get_reasons_failed', `Punchlog Get Reasons API failed with the response: ${status}`);
        // Returns from within the try, so this refusal is not reported again as an error below.
        return fail('The answer holds no reasons');
      }
      sendEvent('pl_get_reasons_success', { PunchlogReasonSuccess: 'Punchlog Get Reasons Api Success' });
      sendApiSuccess('punchlog_get_reasons_success', { PunchlogSuccess: JSON.stringify(data) }, status);
      dispatch(PunchLogActions.punchEditReasonsReqSuccess(status, data));
    } catch (error) {
      reportError('get_reasons', 'Get Reasons', error);
      fail('The reasons could not be loaded');
    }
  });
