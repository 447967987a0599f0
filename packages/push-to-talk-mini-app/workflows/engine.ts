/*
 * Starts and stops the native push-to-talk engine and turns what it reports into store actions. A
 * start request runs the start-up saga, which looks at the switches and the network before the
 * engine's init and again after it, because both can change during the wait. One endless loop
 * compares the remote switches with those it last acted on and asks for a start or a stop. Another
 * takes the engine's events from a queue, so that they are handled in the order in which they
 * came.
 */
import { ActionTypes, type GlobalState, type PlainAction } from '@velmora/global-store';
import {
  buffers,
  call,
  delay,
  eventChannel,
  put,
  select,
  take,
  takeEvery,
  takeLeading,
} from '@velmora/global-store/effects';
import { describeError } from '@velmora/logger';
import { KVPTT, type PttEnvironment, pttEvents } from '@velmora/platform/walkieTalkie';
import { FALLBACK_TOKEN } from '../services/config';
import { EnvironmentEnum, NetworkTypeEnum } from '../shared/constants';
import { FirebaseEvents, logEvent, logger, logNonFatal } from '../shared/reporting';
import type { ReceivedTalk } from '../shared/types';
import { AssociateActions } from '../state/associates';
import {
  getAppConfigActivated,
  getConnectivity,
  getEnvironment,
  getSignedInUser,
  getUserCountryCode,
  getUserToken,
  isDataSaverEnabled,
  isOffTheClock,
} from '../state/coreState';
import { DndSelectors } from '../state/dnd';
import { GroupsActions } from '../state/groups';
import { NetworkSelectors } from '../state/network';
import {
  enablePushToTalkFlag,
  enableRosterFlag,
  isWalkieEnabled,
  maxPttConnectionMinutes,
  maxPttMessageLength,
  qosSettings,
} from '../state/remoteConfig';
import { SpeechActions, SpeechSelectors } from '../state/speech';
import { handleConversationReceived } from './talks';
import { untilStopped } from './untilStopped';
import { checkExistingDndStatus } from './walkieOff';

/** A switch that is flipped back within this time has not changed. */
const SETTLE_MS = 30_000;

/**
 * Whatever is not the production build counts as staging, and whatever is not the external
 * network, null included, as internal: "beta" with null gives "stagingInternal".
 */
export function getPttEnvironment(
  environment: string | undefined,
  networkType: string | null,
): PttEnvironment {
  const tier = environment === EnvironmentEnum.prod ? 'production' : 'staging';
  return `${tier}${networkType === NetworkTypeEnum.external ? 'External' : 'Internal'}`;
}

/** The engine's line does not go through the HTTP client, so it must mind the data saver itself. */
export const isNetworkForbidden = (state: GlobalState) =>
  isDataSaverEnabled(state) && !getConnectivity(state);

/**
 * With the feature switched off this ends before the store hears anything. Off the clock or on a
 * forbidden network it ends after `expectEngine(false)`, with neither a success nor a failure.
 */
export function* initPushToTalk() {
  if (!(yield* select(isWalkieEnabled))) return logger.warn('Native PTT did not initialize; disabled by DLX');
  const mayStart = yield* select(state => !isOffTheClock(state) && !isNetworkForbidden(state));
  yield* put(SpeechActions.expectEngine(mayStart));
  if (!mayStart) return;

  const { userId, domain, siteId, displayName: fullName } = yield* select(getSignedInUser);
  const pttUser = { countryCode: yield* select(getUserCountryCode), domain, fullName, siteId };
  const pttEnv = getPttEnvironment(
    yield* select(getEnvironment),
    yield* select(NetworkSelectors.getNetworkType),
  );
  try {
    // Has to come before the init, which reads `getDndModeActive` and starts the engine switched
    // on or off accordingly.
    yield* checkExistingDndStatus();
    // An engine from an earlier start may still be running. A failure to destroy it is swallowed,
    // so that it does not prevent the new start.
    yield* call(() => KVPTT.destroy().catch(() => {}));
    const { qosPublish, qosSubscribe } = yield* select(qosSettings);
    yield* call(
      KVPTT.init,
      { ...pttUser, userId, token: (yield* select(getUserToken)) ?? FALLBACK_TOKEN },
      pttEnv,
      yield* select(maxPttMessageLength),
      yield* select(DndSelectors.getDndModeActive),
      yield* select(maxPttConnectionMinutes),
      qosPublish,
      qosSubscribe,
    );
    // Put before the second look at the switches, so that a stop requested there is not followed
    // by a late success.
    yield* put(SpeechActions.initSuccess());
    logger.info('Native PTT successfully initialized');
    // The engine's code can be long on its way, and a switch that turned meanwhile found nothing to stop.
    if (yield* select(state => !isWalkieEnabled(state) || isNetworkForbidden(state)))
      yield* put(SpeechActions.destroyPtt());
  } catch (error) {
    // This action also wakes `watchDLXFlags`, which can ask for another start once the settle time
    // is over.
    yield* put(SpeechActions.initFailure(String(error)));
    // `pttUser` is kept apart from the user id and the token, so neither gets into the log with
    // it.
    logger.error('Native PTT failed to initialize', { ...describeError(error), pttUser, pttEnv });
    logNonFatal(error);
  }
}

/**
 * Errors end here: one that escaped would take down the `takeEvery` that forked this saga.
 */
export function* destroyPushToTalk() {
  try {
    yield* call(KVPTT.destroy);
    logger.info('Native PTT connection destroyed');
  } catch (error) {
    logger.error('PTT destroy error when signing out', describeError(error));
  }
}

/**
 * A received talk is emitted as it is, every other event as an action. The expanding buffer keeps
 * what arrives while an earlier event is being handled; without a buffer the channel would drop
 * it.
 */
const createChannel = () =>
  eventChannel<PlainAction | ReceivedTalk>(emit => {
    const subscriptions = [
      pttEvents.addListener('receivedConversation', emit),
      pttEvents.addListener('updatePresence', event => emit(AssociateActions.presenceUpdated(event))),
      pttEvents.addListener('updateActiveGroup', event => emit(AssociateActions.activeGroupUpdated(event))),
      pttEvents.addListener('isRecording', event => emit(SpeechActions.recordingChanged(event))),
      pttEvents.addListener('isAudioPlaying', event => emit(SpeechActions.playbackChanged(event))),
      pttEvents.addListener('isPTTAvailable', event => emit(SpeechActions.availabilityChanged(event))),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, buffers.expanding());

/** Turns the engine's events into actions, one after the other. */
export function* watchPTTEvents() {
  const events = createChannel();
  try {
    while (true) {
      const event = yield* take(events);
      // Only actions have a `type`. A talk is handled to its end before the next event is taken.
      if ('type' in event) yield* put(event);
      else yield* handleConversationReceived(event);
    }
  } finally {
    // Cancellation comes through here too, and closing the channel removes the native listeners.
    events.close();
  }
}

function* availabilityChanged({ isPTTAvailable }: ReturnType<typeof SpeechActions.availabilityChanged>) {
  // Compared with the store before the success action below is put: a repeated "available" while
  // the store already says so subscribes nothing again.
  const isBack = isPTTAvailable.available && !(yield* select(SpeechSelectors.isPTTAvailable));
  if (isBack) yield* put(GroupsActions.subscribeToActiveGroups());
  yield* put(SpeechActions.availabilityChangedSuccess(isPTTAvailable));
}

export function* waitForDLXConfig() {
  // An error ends the wait just as a loaded configuration does, so a failed fetch does not hold up
  // the caller for good.
  if (yield* select(({ appConfig }) => appConfig.loaded || appConfig.error)) return;
  yield* take([
    ActionTypes.CONFIG_FETCH_SUCCESS,
    ActionTypes.CONFIG_FETCH_ERROR,
    ActionTypes.CONFIG_INIT_ERROR,
  ]);
}

const getSwitches = (state: GlobalState) => ({
  ptt: enablePushToTalkFlag(state),
  roster: enableRosterFlag(state),
});

/** Follows the remote switches, and tries again to start an engine that would not. */
export function* watchDLXFlags() {
  yield* waitForDLXConfig();
  // The switches as last acted on, not as last fetched.
  let known = yield* select(getSwitches);
  while (true) {
    yield* take([
      ActionTypes.CONFIG_FETCH_SUCCESS,
      ActionTypes.CONFIG_BACKGROUND_REFRESH,
      SpeechActions.initFailure,
    ]);
    // Actions that come during the delay are not taken, but the state is read after it. A switch
    // that goes off at 0 seconds and on again at 20 is found unchanged at 30.
    yield* delay(SETTLE_MS);
    // `known` stays as it is here, so the difference still counts in a later round.
    if (!(yield* select(getAppConfigActivated))) continue;
    const now = yield* select(getSwitches);
    const isOn = now.ptt && now.roster;
    if (now.ptt === known.ptt && now.roster === known.roster) {
      // If this start fails as well, its `initFailure` can begin the next round.
      if (isOn && (yield* select(SpeechSelectors.getInitError))) yield* put(SpeechActions.initRequest());
      continue;
    }

    const pttAvailable = yield* select(SpeechSelectors.isPTTAvailable);
    const fields = {
      newPttFlag: now.ptt,
      currentPttFlag: known.ptt,
      newRosterFlag: now.roster,
      currentRosterFlag: known.roster,
      pttAvailable,
    };
    // Updated even when neither branch below acts, or the same difference would be handled again
    // in the next round.
    known = now;
    if (isOn && !pttAvailable) {
      logger.info('Calling PTT Init due to DLX config changes', fields);
      yield* put(SpeechActions.initRequest());
    } else if (!isOn && (yield* select(SpeechSelectors.isInitialized))) {
      // Also while the line is lost: it would come back by itself.
      logger.info('Calling PTT Destroy due to DLX config changes', fields);
      yield* put(SpeechActions.destroyPtt());
    }
  }
}

/**
 * A start request during a running start is dropped, since each start first destroys the engine
 * that is there.
 */
export const engineWatchers = () => [
  takeLeading(SpeechActions.initRequest, untilStopped(initPushToTalk)),
  takeEvery(SpeechActions.destroyPtt, destroyPushToTalk),
  takeEvery(SpeechActions.availabilityChanged, availabilityChanged),
  takeEvery(SpeechActions.pttPushFailure, ({ error }) =>
    logEvent(FirebaseEvents.PROCESS_PTT_PUSH_FAILURE, { error }),
  ),
];
