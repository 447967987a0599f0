import { links } from '@velmora/platform/links';
import { permissions } from '@velmora/platform/permissions';
import { useEffect, useState } from 'react';
import { logger } from '../services/reporting';

const getStatus = () => permissions.checkNotifications().catch(() => 'unavailable');

export function useNotificationPermission(onNotificationPermission: () => void) {
  const [isNotificationEnabled, setIsEnabled] = useState(true);

  // A browser's settings are changed without leaving the app.
  useEffect(() => permissions.onChange(async () => setIsEnabled((await getStatus()) === 'granted')), []);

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
      if ((await permissions.requestNotifications().catch(() => 'unavailable')) !== 'granted') return;
      setIsEnabled(true);
      onNotificationPermission();
    },
  };
}
