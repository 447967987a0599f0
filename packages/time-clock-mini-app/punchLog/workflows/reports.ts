/*
 * Sends each failure of the punch log to analytics and to the logs under matching names, and holds
 * two failure texts that the workflows share.
 */
import { errorMessage } from '@velmora/logger';
import { sendApiFailureError, sendApiSuccess, sendEvent, sendNonFatalLogs } from '../../shared/logging';

export const NO_CLIENT = 'Punch Microservice API has not been initialized';
export const SYSTEM_ERROR = 'modalMessages.systemError.bodyText1';

/** Analytics know an event as "pl_…", the log as "punchlog_…". */
export function reportRefusal(event: string, text: string) {
  sendEvent(`pl_${event}`, { error: text });
  sendNonFatalLogs(text);
  sendApiSuccess(`punchlog_${event}`, { error: text });
}

/**
 * The first argument forms the event names, as "detail" gives "pl_detail_api_error"; the message
 * reaches only the last of the three reports.
 */
export function reportError(
  call: string,
  subject: string,
  error: unknown,
  message = `Punchlog ${subject} API failed`,
) {
  const text = `Invalid Punchlog ${subject} response received from server: ${errorMessage(error)}`;
  sendEvent(`pl_${call}_api_error`, { error: text });
  sendNonFatalLogs(text);
  sendApiFailureError(`punchlog_${call}_api_error`, error, message);
}
