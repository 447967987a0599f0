import type { NotificationCentre, PelkoPushEvent } from './types';

const shown: Notification[] = [];
let reportOpened: ((message: PelkoPushEvent) => void) | undefined;

/** A page has no address at a push service: its messages come over a socket for as long as it is open. */
export const notificationCentre: NotificationCentre = {
  getPushToken: async () => undefined,
  async dropPushToken() {},

  watch(_onArrived, onOpened) {
    reportOpened = onOpened;
  },

  async show(message) {
    if (globalThis.Notification?.permission !== 'granted') return;
    const notification = new Notification(message.title ?? '', { body: message.body });
    notification.onclick = () => {
      focus();
      reportOpened?.(message);
    };
    shown.push(notification);
  },

  async clear() {
    for (const notification of shown.splice(0)) notification.close();
  },
};
