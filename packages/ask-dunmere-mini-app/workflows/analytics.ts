/*
 * Sends telemetry for events logged by hand and for the course of a chat. Other code dispatches
 * logEvent or the chat's own actions, and the sagas here only listen and pass the fields on,
 * without changing any state.
 */
import { defineActions } from '@velmora/global-store';
import { takeEvery } from '@velmora/global-store/effects';
import type { TelemetryFields } from '@velmora/platform/telemetry';
import { logTelemtetryEvent } from '../services/reporting';
import { ChatActions } from '../state/chat';

export const { types: AnalyticsTypes, creators: AnalyticsActions } = defineActions('askDunmere/analytics/', {
  logEvent: (event: string, params?: TelemetryFields) => ({ event, params }),
});

/**
 * takeEvery handles each action by itself, so a quick second one does not displace the first. A
 * success without an intent name is sent with no fields at all, rather than with an empty intent.
 */
export const AnalyticsSagas = [
  takeEvery(AnalyticsActions.logEvent, ({ event, params }) => logTelemtetryEvent(event, params)),
  takeEvery(ChatActions.chatRequest, ({ query, source }) =>
    logTelemtetryEvent('chat_request', { query, source }),
  ),
  takeEvery(ChatActions.chatSuccess, ({ response: { intentName } }) =>
    logTelemtetryEvent('chat_success', intentName ? { intent: intentName } : undefined),
  ),
  takeEvery(ChatActions.chatFailure, ({ error }) => logTelemtetryEvent('chat_failure', { error })),
];
