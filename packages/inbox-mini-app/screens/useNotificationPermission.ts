import { links } from '@velmora/platform/links';
import { permissions } from '@velmora/platform/permissions';
import { useState } from 'react';
import { logger } from '../services/reporting';

export function useNotificationPermission(onNotificationPermission: () => void) {
  const [isNotificationEnabled, setIsEnabled] = useState(true);
  const getStatus = () => permissions.checkNotifications().catch(() => 'unavailable');

  return {
    isNotificationEnabled,

    async check() {
      const isGranted = (await getStatus()) === 'granted';
      if (!isGranted) logger.info('Notification not enabled', {});
      setIsEnabled(isGranted);
    },

    /** Asks while the system still lets us, and otherwise shows where to change it. */
    async turnOn() {
      if ((await getStatus()) !== 'denied') return links.openSettings();
      if ((await permissions.requestNotifications()) !== 'granted') return;
      setIsEnabled(true);
      onNotificationPermission();
    },
  };
}
