/*
 * Runs the update check on request and completes it, unless a prompt was opened. Errors are logged
 * and complete the check as well, so that a failure does not hold up the sign-in.
 */
import { addReducerIfAbsent, addSagas, createRestartableSaga } from '@velmora/global-store';
import { call, put, takeLatest } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { UpdateCheckActionCreators as actions, updateCheckReducer } from './updateCheckState';

function* onCheckForUpdates() {
  try {
    // Loaded inside the `try`, so a failed import is handled like a failed check.
    const { promptIfDue } = yield* call(() => import('./promptIfDue'));
    // An open prompt completes the check when it is closed.
    if (yield* call(promptIfDue)) return;
  } catch (error) {
    logger.error('Error while running onCheckForUpdates saga.', { message: errorMessage(error) });
  }
  yield* put(actions.checkForUpdatesComplete());
}

function* updateCheckSagas() {
  yield* createRestartableSaga(takeLatest(actions.checkForUpdates, onCheckForUpdates));
}

export function initUpdateCheck() {
  addReducerIfAbsent('updateChecks', updateCheckReducer);
  addSagas(updateCheckSagas);
}
