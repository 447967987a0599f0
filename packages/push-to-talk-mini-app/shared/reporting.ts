/*
 * Passes the walkie-talkie's logs, events and errors on to the platform, with events and non-fatal
 * errors filed under one shared key. Callers pick an event from a table of names, whose literal
 * values also form the type that logEvent accepts, so a free string does not compile. A workflow
 * that failed goes through reportFailure, which writes the log first, then the event if one was
 * given, then the non-fatal report.
 */
import { DefaultLogger, describeError } from '@velmora/logger';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { ANALYTICS_LOG_KEY } from './constants';

export const logger = DefaultLogger.clone({}, { id: 'ptt-mini-app' });

/**
 * The values are what goes out; the keys exist only in the code and may differ from them, as
 * PTT_STARTED does from push_to_talk_started. Without `as const` the values would widen to string,
 * and EventName with them.
 */
export const FirebaseEvents = {
  PROCESS_PTT_PUSH_FAILURE: 'process_ptt_push_failure',
  PTT_DEEPLINK_SUCCESS: 'deeplink_success',
  PTT_CONV_DIALOG_OPENED: 'conv_dialog_opened',
  PTT_STARTED: 'push_to_talk_started',
  PTT_GROUP_SUBSCRIPTION_CHANGED: 'group_sub_changed',
  PTT_RECEIVED: 'push_to_talk_received',
  PTT_STORE_CONV_STARTED: 'store_conv_started',
  PTT_GROUP_CONV_STARTED: 'group_conv_started',
  PTT_INDIV_CONV_STARTED: 'indiv_conv_started',
  PTT_CONV_FAILURE: 'conv_failure',
  PTT_VM_RECORDED: 'vm_recorded',
  PTT_VM_RECORDED_AGAIN: 'vm_recorded_again',
  PTT_VM_START_RECORD_FAILURE: 'vm_start_record_failure',
  PTT_VM_STOP_RECORD_FAILURE: 'vm_stop_record_failure',
  PTT_VM_DISCARD_SUCCESS: 'vm_discard_success',
  PTT_VM_DISCARD_FAILURE: 'vm_discard_failure',
  PTT_VM_UPLOAD_SUCCESS: 'vm_upload_success',
  PTT_VM_UPLOAD_FAILURE: 'vm_upload_failure',
  PTT_VM_SEND_SUCCESS: 'vm_send_success',
  PTT_VM_SEND_FAILURE: 'vm_send_failure',
  PTT_VM_LIST_FETCH_SUCCESS: 'vm_list_fetch_success',
  PTT_VM_LIST_FETCH_FAILURE: 'vm_list_fetch_failure',
  PTT_VM_DOWNLOAD_SUCCESS: 'vm_download_success',
  PTT_VM_DOWNLOAD_FAILURE: 'vm_download_failure',
  PTT_VM_PLAYED: 'vm_played',
  PTT_VM_SEEK: 'vm_seek',
  PTT_VM_PAUSE: 'vm_pause',
  PTT_VM_PAUSE_ERROR: 'vm_pause_error',
  PTT_VM_ANDROID_PERMISSIONS_ERROR: 'vm_android_permissions_error',
  PTT_VM_ANDROID_DIR_CREATION_FAILURE: 'vm_android_directory_creation_error',
  PTT_VM_MARK_READ_SUCCESS: 'vm_mark_read_success',
  PTT_VM_MARK_READ_FAILURE: 'vm_mark_read_failure',
  PTT_VM_DISCARD_EXPIRED_SUCCESS: 'vm_discard_expired_success',
  PTT_VM_DISCARD_EXPIRED_FAILURE: 'vm_discard_expired_failure',
  PTT_WALKIE_SWITCH_SUCCESS: 'walkie_switch_success',
  PTT_WALKIE_SWITCH_FAILURE: 'walkie_switch_failure',
} as const;

/**
 * The union of the values, not of the keys: 'vm_played' fits, 'PTT_VM_PLAYED' does not.
 */
type EventName = (typeof FirebaseEvents)[keyof typeof FirebaseEvents];

export const logEvent = (name: EventName, params?: TelemetryFields) =>
  telemetry.logEvent(ANALYTICS_LOG_KEY, name, params);

/** Only message and stack: a failed request also holds the token and the signed address. */
export const logNonFatal = (error: unknown) => telemetry.logNonFatal(ANALYTICS_LOG_KEY, describeError(error));

/** The error log, the non-fatal report and, if there is one, the event of a workflow that failed. */
export function reportFailure(message: string, error: unknown, event?: EventName) {
  // The raw error must not reach the log either, so it is reduced here; logNonFatal does that
  // itself and gets the original.
  logger.error(message, describeError(error));
  if (event) logEvent(event);
  logNonFatal(error);
}
