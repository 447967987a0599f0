import { getStore } from '@velmora/global-store';
import { KVNotification, type PelkoPushEvent, PelkoPushEventTypes } from '@velmora/push-sdk';
import type { Session } from '../services/session';
import { notificationActions } from '../state/notification';
import { reloadOrientation } from './candidateRecord';

/** Claims every push for as long as the session lasts: a candidate has no other mini app. */
export function addNotificationListener(session: Session) {
  function eventCallback({ title, body }: PelkoPushEvent) {
    getStore().dispatch(notificationActions.notificationEventData({ alertTitle: title, alertText: body }));
    void reloadOrientation(session);
    return true;
  }

  session.subscriptions.push(
    KVNotification.addListener(PelkoPushEventTypes.ON_BACKGROUND_NOTIFICATION, eventCallback),
    KVNotification.addListener(PelkoPushEventTypes.ON_FOREGROUND_NOTIFICATION, eventCallback),
  );
}
