/*
 * Brings walkie-talkie pushes from the push SDK into the sagas. The listener runs outside them, so
 * it dispatches an action, which watchNotificationEvents takes and hands to a task of its own.
 * That task opens the messages or the talk dialog and then passes the push to the native side.
 */
import { defineAction, getStore } from '@velmora/global-store';
import { call, put, select, spawn, take } from '@velmora/global-store/effects';
import { KVPTT } from '@velmora/platform/walkieTalkie';
import { KVNotification, type PelkoPushEvent, PelkoPushEventTypes } from '@velmora/push-sdk';
import { navigate } from '@velmora/shared-navigation';
import { AppState } from 'react-native';
import { FilterTypes, NotificationCategories } from '../shared/constants';
import { logger } from '../shared/reporting';
import { FilterActions } from '../state/filter';
import { isWalkieEnabled } from '../state/remoteConfig';
import { SpeechActions } from '../state/speech';
import { holder } from './holder';
import { navigateToDialog } from './navigateToDialog';
import { fetchVoiceMessages } from './receiving';
import { untilStopped } from './untilStopped';

/**
 * The sender is required because the talk dialog is opened by that id.
 */
const isOurs = ({ customData }: PelkoPushEvent) =>
  customData?.category === NotificationCategories.ptt && !!customData.senderid;

const pushReceived = defineAction('ptt/notifications/PUSH_RECEIVED', (notification: PelkoPushEvent) => ({
  notification,
}));

function handler(notification: PelkoPushEvent) {
  // With no user held, or for another category, the push is not taken and false says so.
  if (!holder.id || !isOurs(notification)) return false;
  getStore().dispatch(pushReceived(notification));
  return true;
}

/** Once, for the life of the app: listeners that were added anew would stand behind the inbox's. */
export function listenForPushes() {
  for (const type of Object.values(PelkoPushEventTypes)) KVNotification.addListener(type, handler);
}

function* handleVoiceMessageNotification() {
  // With the app in the foreground only the list is reloaded, so the user is not pulled away from
  // the current screen.
  if (AppState.currentState === 'active') return yield* fetchVoiceMessages();
  navigate('myTeam');
  yield* put(FilterActions.setFilter(FilterTypes.Messages));
}

function* handlePushToTalkNotification(notification: PelkoPushEvent) {
  if (!(yield* select(isWalkieEnabled))) return;
  logger.info('PELKO notification handled');
  const { senderid, isVoiceMessage } = notification.customData ?? {};
  if (isVoiceMessage) yield* handleVoiceMessageNotification();
  else yield* navigateToDialog(String(senderid));

  // The native side gets the push only after the steps above, which may include a wait for the
  // roster. Only its own failure is put in the state as a push failure.
  try {
    yield* call(KVPTT.processPushNotification, { ...notification });
  } catch (error) {
    yield* put(SpeechActions.pttPushFailure(String(error)));
  }
}

/** Each push has a task of its own: one may wait for the roster, or fail, without holding up the next. */
export function* watchNotificationEvents() {
  while (true) {
    const { notification } = yield* take(pushReceived);
    yield* spawn(untilStopped(handlePushToTalkNotification), notification);
  }
}
