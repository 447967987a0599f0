import {
  ActionTypes,
  type PlainAction,
  StartupTypes,
  ssoActionCreators,
  USER_CHANGED_ACTIONS,
} from '@velmora/global-store';
import {
  all,
  call,
  delay,
  fork,
  put,
  select,
  take,
  takeEvery,
  takeLatest,
} from '@velmora/global-store/effects';
import { SET_CONNECTIVITY } from '@velmora/settings-mini-app';
import { PunchActions } from '@velmora/time-clock-mini-app/data';
import { AssociatePayTypes, ClockStatusEnum } from '../shared/constants';
import { logger, reportFailure } from '../shared/reporting';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { ConversationActions } from '../state/conversations';
import {
  getUser,
  hasStoreNumber,
  isDataSaverEnabled,
  isImpersonationMode,
  isSalaried,
  isServiceAccount,
} from '../state/coreState';
import { DndActions } from '../state/dnd';
import { FilterActions } from '../state/filter';
import { GroupsActions } from '../state/groups';
import { NotificationActions } from '../state/notifications';
import { getSpeechState, SpeechActions } from '../state/speech';
import { ToastNotificationsAction } from '../state/toastNotifications';
import { VoiceMessagingActions } from '../state/voiceMessaging';
import { initDataSetup, showClockedOut } from './dataSetup';
import { destroyPushToTalk, isNetworkForbidden, watchDLXFlags, watchPTTEvents } from './engine';
import { holder } from './holder';
import { untilStopped } from './untilStopped';
import { claimVoiceFiles, deleteVoiceFiles } from './voiceFiles';

const CONNECTIVITY_QUIET_MS = 1000;

/** A soft one is a clock-out: it keeps the user's own entry, their messages, and what they had chosen. */
function* stopWalkie(softSignOut: boolean) {
  // First, because it cancels whatever is under way.
  yield* put(SpeechActions.resetSpeech());
  yield* put(AssociateActions.resetAssociates(softSignOut));
  yield* put(ConversationActions.resetConversations());
  yield* put(DndActions.resetDndMode());
  yield* put(GroupsActions.resetGroups());
  yield* put(NotificationActions.resetNotifications());
  yield* fork(destroyPushToTalk);
  if (softSignOut) return;
  yield* put(VoiceMessagingActions.resetVoiceMessaging());
  yield* put(ToastNotificationsAction.resetToastNotifications());
  yield* put(FilterActions.resetFilter());
  yield* fork(deleteVoiceFiles);
}

function* onSignOut(softSignOut: boolean) {
  try {
    yield* stopWalkie(softSignOut);
  } catch (error) {
    reportFailure('Native PTT connection failed to be destroyed', error);
  }
}

/** Sign-ins and sign-outs, in their order. Each is announced more than once. */
function watchUser() {
  // The package loads when the main screens first open. After a sign-out they are closed until the next PIN.
  let areMainScreensOpen = true;
  holder.id = undefined;

  function* onUserChange({ type }: PlainAction) {
    if (type === ActionTypes.SIGN_OUT_SUCCESS) {
      areMainScreensOpen = false;
      holder.id = undefined;
      return yield* onSignOut(false);
    }
    if (type === StartupTypes.LOAD_MINI_APPS) areMainScreensOpen = true;

    const user = yield* select(getUser);
    if (!user || !areMainScreensOpen) return;
    const former = holder.id;
    holder.id = (yield* select(hasStoreNumber)) ? `${user.userId}@${user.siteId}` : undefined;
    if (holder.id === former) return;
    if (former) yield* onSignOut(false);
    if (!holder.id) return;
    yield* put(SpeechActions.initDataSetup());
    yield* untilStopped(claimVoiceFiles)();
  }

  return takeEvery(
    [...USER_CHANGED_ACTIONS, ActionTypes.SIGN_OUT_SUCCESS, StartupTypes.LOAD_MINI_APPS],
    onUserChange,
  );
}

function* stopForClockOut() {
  const entry = yield* select(AssociateSelectors.getCurrentAssociate);
  if (entry?.payType === AssociatePayTypes.salary || (yield* select(isSalaried))) return;
  // A shared account gets its roster also off the clock: its set-up must not be broken off.
  if (yield* select(state => isServiceAccount(state) && !getSpeechState(state).initialized)) return;

  if (entry)
    yield* put(AssociateActions.currentAssociateUpdate({ ...entry, clockedIn: false, isAtMeal: false }));
  yield* onSignOut(true);
  // The set-up may not have come far enough for the tab to show anything.
  yield* untilStopped(showClockedOut)();
}

function* onClockCheck({ payload }: ReturnType<typeof ssoActionCreators.clockCheckSuccess>) {
  // A meal also counts as clocked out. The punch that tells them apart is announced just before or just after.
  yield* delay(0);
  if (!holder.id || (yield* select(isImpersonationMode))) return;
  const status = Number(payload?.clockStatus);
  const entry = yield* select(AssociateSelectors.getCurrentAssociate);

  if (status === ClockStatusEnum.clockedOut) {
    if (!entry?.isAtMeal) yield* stopForClockOut();
  } else if (status === ClockStatusEnum.clockedIn || status === ClockStatusEnum.unknown) {
    const { engineExpected } = yield* select(getSpeechState);
    const wasOut = !!entry && !entry.clockedIn;
    if (wasOut)
      yield* put(AssociateActions.currentAssociateUpdate({ ...entry, clockedIn: true, isAtMeal: false }));
    // After a meal the entry is clocked in already, but the app may have been started during it.
    if (wasOut || !engineExpected) yield* put(SpeechActions.initDataSetup());
  }
}

function* onPunchEvent({ lastPunchType }: ReturnType<typeof PunchActions.setLastPunchType>) {
  const entry = yield* select(AssociateSelectors.getCurrentAssociate);
  if (!entry || (yield* select(isImpersonationMode))) return;
  const punch = Number(lastPunchType);
  const update = (clockedIn: boolean, isAtMeal: boolean) =>
    put(AssociateActions.currentAssociateUpdate({ ...entry, clockedIn, isAtMeal }));

  if (!entry.isAtMeal) {
    if (punch === ClockStatusEnum.mealStart) yield* update(false, true);
  } else if (punch === ClockStatusEnum.mealEnd) {
    yield* update(true, false);
  } else if (punch === ClockStatusEnum.clockedOut) {
    // The clock status does not change when a meal ends in a clock-out.
    yield* stopForClockOut();
  }
}

function* onConnectivityChange() {
  yield* delay(CONNECTIVITY_QUIET_MS);
  if (!holder.id || !(yield* select(isDataSaverEnabled))) return;
  const { engineExpected, initialized } = yield* select(getSpeechState);
  const lacksRoster = !!(yield* select(AssociateSelectors.getAssociatesError));
  const isForbidden = yield* select(isNetworkForbidden);
  if (!isForbidden && (!engineExpected || lacksRoster)) {
    logger.info('Requesting PTT Init based on Connectivity');
    yield* put(SpeechActions.initDataSetup());
  } else if (isForbidden && initialized) {
    // Also when the line went with the Wi-Fi: it would come back over the mobile network.
    logger.info('Destroying PTT based on Connectivity');
    yield* put(SpeechActions.destroyPtt());
  }
}

function* followEngine() {
  yield* all([call(watchDLXFlags), call(watchPTTEvents)]);
}

/** From each set-up until the walkie-talkie stops, so that a stopping engine's last events go nowhere. */
function* onStartUp() {
  while (true) {
    if (!(yield* select(getSpeechState)).initialized) yield* take(SpeechActions.initDataSetup);
    yield* untilStopped(followEngine)();
  }
}

export const lifecycleWatchers = () => [
  call(onStartUp),
  // The latest: a clock-in must not be lost behind the set-up of a moment before.
  takeLatest(SpeechActions.initDataSetup, untilStopped(initDataSetup)),
  watchUser(),
  takeLatest(ssoActionCreators.clockCheckSuccess, onClockCheck),
  takeEvery(PunchActions.setLastPunchType, onPunchEvent),
  takeLatest(SET_CONNECTIVITY, onConnectivityChange),
];
