import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { parseStored } from '../storage';
import type { NotificationCentre, PelkoPushEvent } from './types';

const TOKEN_TIMEOUT_MS = 5000;

// On iOS a push's `data` is only what it has under "body". Fields that it has beside that are in the payload.
const messageOf = ({ request: { content, trigger } }: Notifications.Notification): PelkoPushEvent => ({
  title: content.title ?? undefined,
  body: content.body ?? undefined,
  customData: (content.data ??
    (trigger && 'payload' in trigger ? trigger.payload : undefined)) as PelkoPushEvent['customData'],
});

const SILENT_MESSAGES = 'silentMessages';

let onSilentMessage: ((message: PelkoPushEvent) => void) | undefined;

// Only a task hears of a message while the app is in the background, and on iOS of a silent one at all.
defineTask<Notifications.NotificationTaskPayload>(SILENT_MESSAGES, async ({ data: payload }) => {
  if ('actionIdentifier' in payload || payload.notification) return;
  const { dataString, ...fields } = payload.data;
  // Android shows a data message that has one of these.
  if (fields.title || fields.message) return;
  const customData = parseStored<object>(dataString ?? null) ?? fields;
  onSilentMessage?.({ customData: customData as PelkoPushEvent['customData'] });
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
    Notifications.addNotificationReceivedListener(notification => {
      // Android reports a silent one to the task as well.
      const message = messageOf(notification);
      if (message.title || message.body) onArrived(message);
    });
    onSilentMessage = onArrived;
    // It fails where there is no push service; messages come over the socket there.
    Notifications.registerTaskAsync(SILENT_MESSAGES).catch(() => {});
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
