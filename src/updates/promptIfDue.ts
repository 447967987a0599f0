/*
 * Compares the published version with the installed one, stores the outcome and returns true when
 * it has opened the prompt. On false, the caller has to complete the check itself.
 */
import { call, put, select } from '@velmora/global-store/effects';
import { device } from '@velmora/platform/device';
import { bestEffortStorage } from '@velmora/platform/storage';
import isNewer from 'semver/functions/gt';
import { getFormattedUpdateInfo } from './publishedUpdate';
import { UpdateCheckActionCreators as actions } from './updateCheckState';

const LAST_PROMPTED_VERSION = 'lastVersionFromUpdateCheck';

/** Nobody can install anything on these handhelds. */
const getIsRestrictedDevice = async () => (await device.getDeviceName()).includes('TC21');

/** A version that may be skipped prompts once on a device, a forced one at every sign-in. */
export function* promptIfDue() {
  const update = yield* select(getFormattedUpdateInfo);
  const { versionNumber, forceUpdate } = update;
  if (!versionNumber) return false;

  const lastPrompted = yield* call(bestEffortStorage.getItem, LAST_PROMPTED_VERSION);
  const isRestricted = yield* call(getIsRestrictedDevice);
  // Versions compare by number, so 1.10.0 is newer than 1.9.0. An invalid one such as '1.6'
  // throws, which the calling saga catches.
  const isAvailable = isNewer(versionNumber, device.appVersion) && !isRestricted;
  yield* put(actions.setUpdateAvailable(isAvailable, update));
  // The availability is already stored by now, so it stays true for a version whose prompt is not
  // repeated.
  if (!isAvailable || (!forceUpdate && lastPrompted === versionNumber)) return false;

  yield* call(bestEffortStorage.setItem, LAST_PROMPTED_VERSION, versionNumber);
  yield* put(actions.setPrompt(true));
  return true;
}
