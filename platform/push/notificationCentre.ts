import * as Notifications from 'expo-notifications';
import type { NotificationCentre, PelkoPushEvent } from './types';

const TOKEN_TIMEOUT_MS = 5000;

const messageOf = ({ request: { content } }: Notifications.Notification): PelkoPushEvent => ({
  title: content.title ?? undefined,
  body: content.body ?? undefined,
  customData: content.data as PelkoPushEvent['customData'],
});

export const notificationCentre: NotificationCentre = {
  // Rugged handhelds and emulators often come without the system's push service, or with one that never answers.
  getPushToken: () =>
    new Promise(resolve => {
      setTimeout(() => resolve(undefined), TOKEN_TIMEOUT_MS);
      Notifications.getDevicePushTokenAsync().then(
        ({ data }) => resolve(String(data)),
        () => resolve(undefined),
      );
    }),

  dropPushToken: () => Notifications.unregisterForNotificationsAsync(),

  watch(onArrived, onOpened) {
    const open = (response: Notifications.NotificationResponse | null) => {
      if (!response) return;
      Notifications.clearLastNotificationResponse();
      onOpened(messageOf(response.notification));
    };
    open(Notifications.getLastNotificationResponse());
    Notifications.addNotificationResponseReceivedListener(open);
    Notifications.addNotificationReceivedListener(notification => onArrived(messageOf(notification)));
  },

  async show({ title, body, customData }) {
    await Notifications.scheduleNotificationAsync({
      content: { title, body, data: customData },
      trigger: null,
    });
  },

  async clear() {
    await Promise.all([Notifications.dismissAllNotificationsAsync(), Notifications.setBadgeCountAsync(0)]);
  },
};
