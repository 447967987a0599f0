import { errorMessage, logger } from '@velmora/logger';
import { KVNotification, type PelkoPushEvent, PelkoPushEventTypes } from '@velmora/push-sdk';
import { AppState, type AppStateStatus } from 'react-native';

/** Holds the notification that opened the app until the mini apps are there to hear it. */
export const NotificationRef = {
  startupNotification: undefined as PelkoPushEvent | undefined,
  clear() {
    NotificationRef.startupNotification = undefined;
  },
};

const defaultEventHandler = () => true;

function onAppStartupFromNotification(notification: PelkoPushEvent) {
  NotificationRef.startupNotification = notification;
  return true;
}

function clearNotificationBadge(appState: AppStateStatus) {
  if (appState !== 'active') return;
  KVNotification.cancelNotifications().catch(error =>
    logger.warn('Shown notifications could not be cleared', { message: errorMessage(error) }),
  );
}

export function onMiniAppReplay() {
  const notification = NotificationRef.startupNotification;
  if (notification) KVNotification.runListeners(PelkoPushEventTypes.ON_BACKGROUND_NOTIFICATION, notification);
  NotificationRef.clear();
}

export function initPelkoListeners() {
  const { setDefaultListener } = KVNotification;
  setDefaultListener(PelkoPushEventTypes.ON_FOREGROUND_NOTIFICATION, defaultEventHandler);
  setDefaultListener(PelkoPushEventTypes.ON_CONTENT_AVAILABLE_NOTIFICATION, defaultEventHandler);
  setDefaultListener(PelkoPushEventTypes.ON_BACKGROUND_NOTIFICATION, onAppStartupFromNotification);
  // A kind without a listener hears nothing, and the mini apps add theirs only after the PIN.
  KVNotification.addListener(PelkoPushEventTypes.ON_BACKGROUND_NOTIFICATION, () => false);
  AppState.addEventListener('change', clearNotificationBadge);
}
