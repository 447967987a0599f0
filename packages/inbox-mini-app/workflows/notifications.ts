import { getIsPreHire, getStore } from '@velmora/global-store';
import type { PelkoPushEvent } from '@velmora/push-sdk';
import { navigate } from '@velmora/shared-navigation';

export const isInboxNotification = (notification?: PelkoPushEvent) =>
  !!notification && notification.customData?.excludeFromMessagesList !== 'true';

/** Claims a notification that was pressed. A candidate on the same device has no inbox to go to. */
export function openPressedNotification(notification: PelkoPushEvent) {
  if (!isInboxNotification(notification) || getIsPreHire(getStore().getState())) return false;
  navigate('inbox', { notification });
  return true;
}
