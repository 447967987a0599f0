/*
 * Holds a badge's unread count as React state and feeds it from several sources. One effect
 * listens for foreground pushes and for changes of the cache as long as the session lasts; the
 * other asks the service whenever the app is active with a network and a signed-in user. A push
 * adds one to the count, while the other sources replace it, so the latest to arrive wins.
 */
import { getStore, getUserPresent, getUserSession, useSelector } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { KVNetworkSelectors } from '@velmora/network';
import { KVNotification, PelkoPushEventTypes } from '@velmora/push-sdk';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { AppState, DeviceEventEmitter } from 'react-native';
import { fetchCount } from '../services/inboxApi';
import { openInboxStorage, UPDATE_BADGE_COUNT } from '../services/inboxCache';
import { findListed } from '../services/messages';
import { logger } from '../services/reporting';
import { getAgeLimits } from '../state/inbox';
import { isInboxNotification } from './notifications';

/**
 * Stays outside the hook, since a new function on each render would make React subscribe again
 * each time.
 */
function onAppStateChange(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

const getIsActive = () => AppState.currentState === 'active';

/** The number of unread messages: the service's, one more for each push, and the cache's once some have been read. */
export function useBadgesCount(initial: number) {
  const [count, setCount] = useState<number | undefined>(initial);
  const isActive = useSyncExternalStore(onAppStateChange, getIsActive);
  const networkType = useSelector(KVNetworkSelectors.getNetworkType);
  // Both effects depend on this, so another session restarts them and signing out stops them.
  const session = useSelector(state => (getUserPresent(state) ? getUserSession(state) : undefined));

  useEffect(() => {
    // Drops the count of the session before, also when nobody is signed in any more.
    setCount(initial);
    if (session === undefined) return;
    let isCurrent = true;
    const storage = openInboxStorage();
    void storage.claim();

    async function recount() {
      const cache = await storage.read().catch(() => undefined);
      // A failed read keeps the present count instead of showing zero, and a read that ends after
      // the cleanup must not set the count for a later session.
      if (!cache || !isCurrent) return;
      const listed = findListed(cache, getAgeLimits(getStore().getState()));
      setCount(listed.filter(({ metaData }) => !metaData.readInd).length);
    }

    const changes = DeviceEventEmitter.addListener(UPDATE_BADGE_COUNT, recount);
    const pushes = KVNotification.addListener(
      PelkoPushEventTypes.ON_FOREGROUND_NOTIFICATION,
      notification => {
        // Counts from the latest state, not from the render that added the listener, so pushes in
        // quick succession all count.
        if (isInboxNotification(notification)) setCount((before = 0) => before + 1);
      },
    );
    return () => {
      isCurrent = false;
      changes.remove();
      pushes.remove();
    };
  }, [session, initial]);

  useEffect(() => {
    if (!isActive || !networkType || session === undefined) return;
    let isCurrent = true;
    // A failure is logged and leaves the count alone.
    fetchCount().then(
      answer => isCurrent && setCount(answer),
      error => logger.error('Error Fetching Badge Count', { message: errorMessage(error) }),
    );
    return () => {
      isCurrent = false;
    };
  }, [isActive, networkType, session]);

  return [count, setCount] as const;
}
