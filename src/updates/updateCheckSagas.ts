import { addReducerIfAbsent, addSagas, createRestartableSaga } from '@velmora/global-store';
import { call, put, select, takeLatest } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { device } from '@velmora/platform/device';
import { storage } from '@velmora/platform/storage';
import isNewer from 'semver/functions/gt';
import { getFormattedUpdateInfo } from './publishedUpdate';
import { UpdateCheckActionCreators as actions, updateCheckReducer } from './updateCheckState';

const LAST_PROMPTED_VERSION = 'lastVersionFromUpdateCheck';

/** Nobody can install anything on these handhelds. */
const getIsRestrictedDevice = async () => (await device.getDeviceName()).includes('TC21');

/** A version that may be skipped prompts once on a device, a forced one at every sign-in. */
function* promptIfDue() {
  const update = yield* select(getFormattedUpdateInfo);
  const { versionNumber, forceUpdate } = update;
  if (!versionNumber) return false;

  const lastPrompted = yield* call(() => storage.getItem(LAST_PROMPTED_VERSION));
  const isRestricted = yield* call(getIsRestrictedDevice);
  const isAvailable = isNewer(versionNumber, device.appVersion) && !isRestricted;
  yield* put(actions.setUpdateAvailable(isAvailable, update));
  if (!isAvailable || (!forceUpdate && lastPrompted === versionNumber)) return false;

  yield* call(() => storage.setItem(LAST_PROMPTED_VERSION, versionNumber));
  yield* put(actions.setPrompt(true));
  return true;
}

function* onCheckForUpdates() {
  try {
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
