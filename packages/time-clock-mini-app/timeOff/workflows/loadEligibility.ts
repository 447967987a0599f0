/*
 * Asks the API whether an associate is eligible for time off in the app and keeps the answer in a
 * linked call record. The answer is stored together with the associate's qin, and a later call
 * compares that qin to decide whether to ask again.
 */
import { forCurrentUser } from '@velmora/global-store';
import { failuresOf, loadDocument, NO_CLIENT, NO_QIN } from '../../employee/loadDocument';
import { getYmkApi } from '../../services/apiMap';
import type { EligibilityDocument } from '../../services/linkedFormats';
import { sendApiSuccess } from '../../shared/logging';
import { LinkedSelectors, linkedCalls } from '../../state/linked';
import { getValidQin } from '../../state/selectors';

/** Asks once whether an associate may request time off in the app. */
export const getIsMobileTorEligible = (givenQin?: string) =>
  forCurrentUser(async (dispatch, getState) => {
    const { create, success, failure } = linkedCalls.isMobileTor;
    const qin = givenQin || getValidQin(getState());
    const api = getYmkApi();
    if (!qin) return void dispatch(failure(NO_QIN));
    // Only an answer for this same qin counts; one held for somebody else is replaced.
    if (LinkedSelectors.getIsMobileTorEligible(getState()).data?.qin === qin) return;
    if (!api) return void dispatch(failure(NO_CLIENT));
    // The success action is wrapped to add the qin, without which the check above could never
    // match.
    await dispatch(
      loadDocument<EligibilityDocument>({
        actions: { create, failure, success: document => success({ ...document, qin }) },
        request: () => api.getIsMobileTorEligible(qin),
        failures: failuresOf('mobileTorEligible', 'get_tor_eligible_api_failed'),
        log: (data, status) => sendApiSuccess('get_tor_eligible_api_success', { data }, status),
      }),
    );
  });
