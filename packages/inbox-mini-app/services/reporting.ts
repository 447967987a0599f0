/*
 * Gives the inbox its logger and its telemetry, and reports a read message under the event for its
 * kind, or not at all if there is none.
 */
import { DefaultLogger } from '@velmora/logger';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { DEFAULT_NOTIFICATION_TILE, type InboxMessage, isTimeSheetEdit, TIMESHEET_EDIT } from './messages';

export const logger = DefaultLogger.clone({}, { id: 'inbox-mini-app' });

export const logEvent = (name: string, params?: TelemetryFields) => telemetry.logEvent('Inbox', name, params);

/**
 * Keys are matched with their case. The last one is a payload category, not a component.
 */
const WIDGET_TYPE = new Map([
  ['torWidget', 'tor_notification_received'],
  ['ssrAccept', 'shift_swap_notification_received'],
  ['ssrDeny', 'shift_swap_notification_received'],
  ['ssrClose', 'shift_swap_notification_received'],
  ['ssrPending', 'shift_modification_notif_received'],
  [DEFAULT_NOTIFICATION_TILE, 'default_notification_receive'],
  [TIMESHEET_EDIT, 'timesheet_edit_notif_received'],
]);

export function logMessageRead(message: InboxMessage) {
  // A time-sheet edit in the default tile would otherwise be counted as a default notification.
  const isPlainEdit = message.component === DEFAULT_NOTIFICATION_TILE && isTimeSheetEdit(message);
  const event = WIDGET_TYPE.get(isPlainEdit ? TIMESHEET_EDIT : message.component);
  if (event) logEvent(event);
}
