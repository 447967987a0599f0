import type { FunctionAction, GlobalState, PlainAction } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { type HttpResponse, isRecordList } from '@velmora/platform/http';
import type { LinkedDocument } from '../services/linkedFormats';
import { sendApiFailureError, sendNonFatalLogs } from '../shared/logging';

export const NO_CLIENT = 'Ymk Api has not been initialized';
export const NO_QIN = 'No user QIN found';

/** How a failure is told: in the state, and in the log. */
interface FailureTexts {
  readonly noAnswer: string;
  readonly noData: string;
  /** For a status other than 200, where that is told apart from no answer. */
  readonly refused?: (statusText: string) => string;
  readonly event: string;
}

export const failuresOf = (subject: string, event: string, content = 'data'): FailureTexts => ({
  noAnswer: `Invalid ${subject} response received from server`,
  noData: `Invalid ${subject} ${content} received from server`,
  event,
});

interface DocumentLoad<Document> {
  readonly actions: {
    create(pending: Promise<unknown>): PlainAction;
    success(document: Document): PlainAction;
    failure(text: string): PlainAction;
  };
  /** Sends it. Once the user has changed, nothing is sent any more. */
  readonly request: () => Promise<HttpResponse<Document | undefined>>;
  readonly failures: FailureTexts;
  readonly isValid?: (document: Document) => boolean;
  /** False once the answer is of no use any more: it is then dropped. */
  readonly isWanted?: (state: GlobalState) => boolean;
  readonly log?: (document: Document, status: number) => void;
}

async function outcomeOf<Document extends LinkedDocument<unknown>>(load: DocumentLoad<Document>) {
  const { actions, failures, isValid = () => true } = load;
  try {
    const { status, statusText, data } = await load.request();
    if (status !== 200) return actions.failure(failures.refused?.(statusText) ?? failures.noAnswer);
    if (!data || !isRecordList(data['@graph']) || !isValid(data)) return actions.failure(failures.noData);
    load.log?.(data, status);
    return actions.success(data);
  } catch (error) {
    const message = `${failures.noAnswer}: ${errorMessage(error)}`;
    sendNonFatalLogs(message);
    sendApiFailureError(failures.event, error, message);
    return actions.failure(failures.noAnswer);
  }
}

/** Follows one request for a linked document in its record of the state. It never fails to its caller. */
export const loadDocument =
  <Document extends LinkedDocument<unknown>>(load: DocumentLoad<Document>): FunctionAction<Promise<void>> =>
  (dispatch, getState) => {
    const pending = outcomeOf(load).then(outcome => {
      if (load.isWanted?.(getState()) ?? true) dispatch(outcome);
    });
    dispatch(load.actions.create(pending));
    return pending;
  };
