/*
 * Posts a single time-off request and returns the store action that tells how it ended, so the
 * caller need not read the state. The call record goes from created to success or failure, with
 * log entries along the way. Errors of the post are caught, and the returned failure then also
 * says whether the service left the request unanswered.
 */
import { moment } from '@velmora/dates';
import { isProduction } from '@velmora/env';
import { forCurrentUser } from '@velmora/global-store';
import { isUnanswered } from '@velmora/platform/http';
import { NO_CLIENT } from '../../employee/loadDocument';
import { getYmkApi } from '../../services/apiMap';
import type { NewRequestNode } from '../../services/linkedFormats';
import {
  sendApiFailureError,
  sendApiSuccess,
  sendDebug,
  sendEvent,
  sendNonFatalLogs,
} from '../../shared/logging';
import { SUBMIT_TOR_TIME_FORMAT } from '../../shared/timeFormats';
import { GlobalSelectors } from '../../state/globalSelectors';
import { linkedCalls } from '../../state/linked';
import { askForListsAgain } from './loadDocuments';

const { create, success, failure } = linkedCalls.torSubmit;

/** Sends one day, once. Gives the action that tells how it ended. */
export const submitTor = (time: number, request: NewRequestNode) =>
  forCurrentUser(async (dispatch, getState) => {
    const api = getYmkApi();
    // This failure carries no isUnanswered field, so submitDays treats it as a refusal and goes on
    // to the next day.
    if (!api) return dispatch(failure(NO_CLIENT));

    const date = moment(time).format(SUBMIT_TOR_TIME_FORMAT);
    // For the logs alone; the post below sends the whole request.
    const fields = {
      date: JSON.stringify(date),
      emp: JSON.stringify(request.emp),
      timeoffReason: JSON.stringify(request.timeoffReason),
    };
    dispatch(create());
    sendEvent('submit_tor_req', fields);
    sendDebug('submit_tor_req', fields);

    // What support staff try out in somebody's name must not reach that person's balances.
    if (
      isProduction(GlobalSelectors.getEnvironment(getState())) &&
      GlobalSelectors.getImpersonated(getState())
    ) {
      sendEvent('submit_tor_success_impersonated');
      sendDebug('submit_tor_success_impersonated', fields);
      return dispatch(success());
    }
    try {
      const { status } = await api.postSubmitTor(
        JSON.stringify({ '@context': '../context_616.jsonld', date, '@graph': [request] }),
      );
      sendEvent('submit_tor_success');
      sendApiSuccess('submit_tor_success', fields, status);
      return dispatch(success());
    } catch (error) {
      const message = `Submit tor failed with payload: ${JSON.stringify(fields)}`;
      sendEvent('submit_tor_failed');
      sendNonFatalLogs(message);
      sendApiFailureError('submit_tor_failed', error, message);
      // The flag is added to the returned copy, not to the dispatched action. submitDays uses it
      // to decide whether to look for a booking and whether to stop.
      return { ...dispatch(failure('Unable to submit TOR')), isUnanswered: isUnanswered(error) };
    } finally {
      // Runs after success and failure alike, as even a failed post may have booked the day. Lists
      // on their way could predate it, so they are asked for again.
      askForListsAgain();
    }
  });
