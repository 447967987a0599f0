import { buffers, call, eventChannel, put, select, spawn, take } from '@velmora/global-store/effects';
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

const isOurs = ({ customData }: PelkoPushEvent) =>
  customData?.category === NotificationCategories.ptt && !!customData.senderid;

const createNotificationChannel = () =>
  eventChannel<PelkoPushEvent>(emit => {
    function handler(notification: PelkoPushEvent) {
      if (!holder.id || !isOurs(notification)) return false;
      emit(notification);
      return true;
    }
    const subscriptions = Object.values(PelkoPushEventTypes).map(type =>
      KVNotification.addListener(type, handler),
    );
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, buffers.expanding());

function* handleVoiceMessageNotification() {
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

  try {
    yield* call(KVPTT.processPushNotification, { ...notification });
  } catch (error) {
    yield* put(SpeechActions.pttPushFailure(String(error)));
  }
}

/** For the life of the app, because listeners that were added anew would stand behind the inbox's. */
export function* watchNotificationEvents() {
  const pushes = createNotificationChannel();
  try {
    while (true) yield* spawn(untilStopped(handlePushToTalkNotification), yield* take(pushes));
  } finally {
    pushes.close();
  }
}
