/*
 * Turns the device's app-state events into store actions, and checks on a return to the foreground
 * that the user still has a session. A channel feeds a watcher, which puts an announcement and
 * then the new state for the reducer. Announcements of leaving store or remove a mark that a user
 * was present; the announcement of a return may read that mark, and signs out if the session is
 * gone.
 */
import {
  ActionTypes,
  addReducerIfAbsent,
  addSagas,
  createRestartableSagas,
  getUserPresent,
  ssoActionCreators,
} from '@velmora/global-store';
import {
  all,
  buffers,
  call,
  eventChannel,
  put,
  race,
  select,
  take,
  takeLatest,
} from '@velmora/global-store/effects';
import { describeError, logger } from '@velmora/logger';
import { KVSingleSignOn } from '@velmora/platform/signOn';
import { bestEffortStorage } from '@velmora/platform/storage';
import { AppState, type AppStateStatus } from 'react-native';
import { AppStateActionCreators, appStateReducer } from './appState';
import { getCurrentRoute } from './screenTracker';

const USER_WAS_PRESENT = 'user_was_present';

const { onAppStateChange, ...announcements } = AppStateActionCreators;

/**
 * The buffer grows, so changes in quick succession are queued in order instead of dropped. Closing
 * the channel removes the listener.
 */
const createAppStateChannel = () =>
  eventChannel<AppStateStatus>(emit => {
    const subscription = AppState.addEventListener('change', emit);
    return () => subscription.remove();
  }, buffers.expanding());

function* watchForAppStateChange() {
  const changes = createAppStateChannel();
  try {
    while (true) {
      const appState = yield* take(changes);
      // Without this check an unknown state would call undefined, and the error would end the
      // loop.
      if (!(appState in announcements)) continue;
      yield* put(announcements[appState]());
      yield* put(onAppStateChange(appState));
    }
  } catch (error) {
    logger.error('Error watching for app state change', describeError(error));
  } finally {
    changes.close();
  }
}

function* onAppInactive() {
  // A mark left over from an earlier user would make a guest's next return look like a lost
  // session.
  if (yield* select(getUserPresent)) yield* call(bestEffortStorage.setItem, USER_WAS_PRESENT, 'true');
  else yield* call(bestEffortStorage.removeItem, USER_WAS_PRESENT);
}

function* hasLostUser() {
  // Another tab of the browser shares the mark, and takes it away when its user has gone.
  const wasPresent =
    (yield* select(getUserPresent)) || (yield* call(bestEffortStorage.getItem, USER_WAS_PRESENT));
  if (!wasPresent) return false;
  try {
    if (yield* call(() => KVSingleSignOn.getUser())) return false;
    logger.info('app resumed; there is no user and we are not on signIn screen; navigating to login');
  } catch (error) {
    logger.error(
      'caught error while checking for user on app resume; navigating to login',
      describeError(error),
    );
  }
  return true;
}

/** The session may have ended while the app was away. A sign-in or sign-out meanwhile settles the question. */
function* onAppActive() {
  if (getCurrentRoute() === 'login') return;
  // The loser of the race is cancelled, so a late failure in hasLostUser cannot sign out a
  // newcomer.
  const { lost } = yield* race({
    lost: call(hasLostUser),
    settled: take([ActionTypes.SIGN_IN_SUCCESS, ActionTypes.SIGN_OUT_SUCCESS]),
  });
  if (lost) yield* put(ssoActionCreators.signOutSuccess());
}

function* appStateSagas() {
  yield* all(
    createRestartableSagas([
      call(watchForAppStateChange),
      takeLatest([announcements.inactive, announcements.background], onAppInactive),
      takeLatest(announcements.active, onAppActive),
    ]),
  );
}

export function initAppState() {
  addReducerIfAbsent('appState', appStateReducer);
  addSagas(appStateSagas);
}
