import { getStore } from '@velmora/global-store';
import { KVNotification, type PelkoPushEvent, PelkoPushEventTypes } from '@velmora/push-sdk';
import type { Session } from '../services/session';
import { isAboutOrientation, notificationActions } from '../state/notification';
import { reloadOrientation } from './candidateRecord';

/** Claims every push for as long as the session lasts: a candidate has no other mini app. */
export function addNotificationListener(session: Session) {
  function eventCallback({ title, body }: PelkoPushEvent) {
    const { dispatch } = getStore();
    const push = { alertTitle: title, alertText: body };
    dispatch(notificationActions.notificationEventChange());
    dispatch(notificationActions.notificationEventData(push));
    if (isAboutOrientation(push)) void reloadOrientation(session);
    return true;
  }

  session.subscriptions.push(
    KVNotification.addListener(PelkoPushEventTypes.ON_BACKGROUND_NOTIFICATION, eventCallback),
    KVNotification.addListener(PelkoPushEventTypes.ON_FOREGROUND_NOTIFICATION, eventCallback),
  );
}
