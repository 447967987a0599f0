/*
 * Runs what belongs to the mini app's life as a whole: speech credentials at the start, an idle
 * status on closing and a clean slate when the user changes. LifeCycleSagas starts the first and
 * the last at once, while closing waits for its action. onUserChange never returns, so the list
 * has to run side by side and not one after another.
 */
import { defineActions, noFields, waitForUserChange } from '@velmora/global-store';
import { call, delay, put, takeLatest } from '@velmora/global-store/effects';
import { Platform } from 'react-native';
import { Status } from '../constants';
import { VelmoraApi } from '../services/VelmoraApi';
import { ChatActions } from '../state/chat';
import { ModPrintActions } from '../state/modular';
import { waitForNetworkReady } from './network';

export const { types: LifeCycleTypes, creators: LifeCycleActions } = defineActions('askDunmere/lifeCycle/', {
  startup: noFields,
  close: noFields,
});

const CREDENTIAL_ATTEMPTS = 3;
const CREDENTIAL_PAUSE_MS = 10_000;

/**
 * Gives the credentials as JSON text, or undefined after three failed tries. The last failure
 * returns before the delay, so there are two pauses, 20 seconds in all.
 */
function* fetchSTTCredentials() {
  for (let attempt = 1; ; attempt++) {
    const result = yield* call(VelmoraApi.getSTTCredentials);
    if (result.ok) return JSON.stringify(result.data);
    if (attempt === CREDENTIAL_ATTEMPTS) return undefined;
    yield* delay(CREDENTIAL_PAUSE_MS);
  }
}

function* setupSttCredentials() {
  // False on other platforms, where nothing is fetched, and undefined when every try failed. Both
  // end the setup quietly.
  const credentials = Platform.OS === 'android' && (yield* fetchSTTCredentials());
  if (!credentials) return;
  // The speech module is imported here only once there are credentials to give it.
  const { KvVoiceText } = yield* call(() => import('@velmora/platform/speech'));
  KvVoiceText.enableGoogleSpeechToText(credentials);
}

function* onInit() {
  yield* waitForNetworkReady();
  yield* setupSttCredentials();
}

/** A question that is on its way is still answered, and waits in the chat. */
function* onClose() {
  yield* put(ChatActions.setStatus(Status.idle));
}

function* onUserChange() {
  while (true) {
    yield* waitForUserChange();
    // Chat and print state belong to the user who left, and both are cleared before the loop waits
    // for the next change.
    yield* put(ChatActions.clearChat());
    yield* put(ModPrintActions.reset());
  }
}

export const LifeCycleSagas = [call(onInit), takeLatest(LifeCycleActions.close, onClose), call(onUserChange)];
