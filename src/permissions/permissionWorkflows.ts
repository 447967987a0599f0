/*
 * Checks and requests the location and notification permissions, stores the answers and leads the
 * person through the prompts until both are settled. The status actions connect the parts: each
 * one wakes the watcher that announces completion and, while the prompts are up, the flow that
 * picks the next screen. initPermissions has to run first, because without its watchers
 * handlePermissions would wait for a completion that never comes.
 */
import {
  addReducerIfAbsent,
  addSagas,
  createRestartableSagas,
  type PermissionAnswer,
  type PlainAction,
} from '@velmora/global-store';
import {
  all,
  call,
  cancel,
  fork,
  put,
  select,
  take,
  takeEvery,
  takeLatest,
} from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { type PermissionStatus, permissions } from '@velmora/platform/permissions';
import { telemetry } from '@velmora/platform/telemetry';
import { Platform } from 'react-native';
import { APP_NAME } from '../AppIdentity';
import { openScreen, resetTo } from '../navigation/showScreen';
import {
  getLocationSet,
  getNotificationSet,
  getPermissionsSet,
  PermissionActionCreators,
  PermissionTypes,
  permissionsReducer,
} from './permissionsState';
import { locationScreen, notificationsScreen, welcomeScreen } from './routes';

/**
 * Holds all that differs between the two permissions, so that checking and requesting are written
 * once.
 */
interface Permission {
  readonly check: () => Promise<PermissionStatus>;
  readonly request: () => Promise<PermissionStatus>;
  readonly setStatus: (status: PermissionAnswer) => PlainAction;
  readonly eventPrefix: string;
  readonly checkFailure: string;
  readonly requestFailure: string;
}

const location: Permission = {
  // The arrow looks the method up at the time of the call, so a replacement put on `permissions`
  // later, such as a test's spy, takes effect.
  check: () => permissions.checkLocation(),
  request: () => permissions.requestLocation(),
  setStatus: PermissionActionCreators.setLocationStatus,
  eventPrefix: 'permissions_location_',
  checkFailure: 'Error checking location permission',
  requestFailure: 'Error requesting location permission',
};

const notifications: Permission = {
  check: () => permissions.checkNotifications(),
  request: () => permissions.requestNotifications(),
  setStatus: PermissionActionCreators.setNotificationStatus,
  eventPrefix: 'permissions_notifications_',
  checkFailure: 'Error checking notification permission',
  requestFailure: 'Error requesting notification permissions',
};

const STATUS_ACTIONS = [PermissionTypes.SET_LOCATION_STATUS, PermissionTypes.SET_NOTIFICATION_STATUS];

function* checkPermission({ check, setStatus, checkFailure }: Permission) {
  try {
    yield* put(setStatus(yield* call(check)));
  } catch (error) {
    // A failed check counts as settled, so the person is not prompted for this permission.
    yield* put(setStatus('skipped'));
    logger.error(checkFailure, { message: errorMessage(error) });
  }
}

function* requestPermission({ request, setStatus, eventPrefix, requestFailure }: Permission) {
  try {
    const result = yield* call(request);
    // Android says "denied" after the person's own no, which would keep the screen up.
    yield* put(setStatus(Platform.OS === 'android' && result === 'denied' ? 'blocked' : result));
    // Reports the platform's own answer, not the stored one: an Android 'denied' is stored as
    // 'blocked' but logged as permissions_location_denied.
    telemetry.logEvent(APP_NAME, eventPrefix + result);
  } catch (error) {
    // Without a settled status here, a failed request would leave its question on the screen.
    yield* put(setStatus('skipped'));
    logger.error(requestFailure, { message: errorMessage(error) });
  }
}

function* onPermissionStatusChange() {
  // Runs after each status change, and does nothing while one of the two is open. It also fires
  // for the answers that checkPermissions records.
  if (yield* select(getPermissionsSet)) yield* put(PermissionActionCreators.permissionsComplete());
}

function* permissionSagas() {
  yield* all(
    createRestartableSagas([
      takeEvery(STATUS_ACTIONS, onPermissionStatusChange),
      takeLatest(PermissionTypes.REQUEST_LOCATION, () => requestPermission(location)),
      takeLatest(PermissionTypes.REQUEST_NOTIFICATIONS, () => requestPermission(notifications)),
    ]),
  );
}

export function initPermissions() {
  addReducerIfAbsent('permissions', permissionsReducer);
  addSagas(permissionSagas);
}

/** Records both permissions as they stand, without asking the person. */
export function* checkPermissions() {
  // The checks run side by side. Each catches its own error, so a failure of one does not cancel
  // the other.
  yield* all([call(checkPermission, location), call(checkPermission, notifications)]);
  return yield* select(getPermissionsSet);
}

function* showNextQuestion() {
  // Location comes first. When both are settled no screen is opened, and completion is left to
  // onPermissionStatusChange.
  if (!(yield* select(getLocationSet))) yield* call(openScreen, locationScreen);
  else if (!(yield* select(getNotificationSet))) yield* call(openScreen, notificationsScreen);
}

function* permissionFlow() {
  yield* call(resetTo, welcomeScreen);
  // A newer action cancels a showNextQuestion that is still loading its screen, so an outdated
  // question does not appear late.
  yield* takeLatest([PermissionTypes.PERMISSIONS_START, ...STATUS_ACTIONS], showNextQuestion);
}

/** Returns when both permissions are granted, blocked or skipped. */
export function* handlePermissions() {
  if (yield* select(getPermissionsSet)) return;
  // Forked, not called: the watcher inside permissionFlow keeps running, so a call would not
  // return. It is cancelled after completion, or later status changes could open prompts again.
  const screens = yield* fork(permissionFlow);
  yield* take(PermissionTypes.PERMISSIONS_COMPLETE);
  yield* cancel(screens);
}
