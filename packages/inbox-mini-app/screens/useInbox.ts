/*
 * Holds the state of the inbox screen and decides when to load it. Gaining focus shows the cached
 * list first and then asks the service. A push, a return to the foreground, a newly available
 * profile or the user's own request fetches again. Losing focus marks the messages as read. The
 * tiles change the list through the actions, which put the list that the opened inbox gives back
 * into the same state.
 */
import { useIsFocused } from '@react-navigation/native';
import { latestOnly, useDispatch, useSelector } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { KVNotification, PelkoPushEventTypes } from '@velmora/push-sdk';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import type { TileActions } from '../components/MessageTile';
import type { SpotlightStatus } from '../services/inboxCache';
import type { InboxMessage } from '../services/messages';
import { logEvent, logger } from '../services/reporting';
import { getProfileId, inboxFocus } from '../state/inbox';
import { openInbox } from '../workflows/openInbox';
import { useNotificationPermission } from './useNotificationPermission';

/** "failed" also when only one of the service's sources did. */
type Status = 'loading' | 'loaded' | 'failed';

/** The list of one person's inbox, kept current while its screen has the focus. */
export function useInbox() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const hasProfile = !!useSelector(getProfileId);
  // Opened once for each mount and kept, so another user needs a new mount, as the key on the
  // session gives.
  const [inbox] = useState(openInbox);
  const [messages, setMessages] = useState<readonly InboxMessage[]>([]);
  const [status, setStatus] = useState<Status>('loading');
  const [spotlightStatus, setSpotlightStatus] = useState<SpotlightStatus>();
  const permission = useNotificationPermission(() => void fetchNotification());
  // Kept in state because all fetches must share one tracker. A new one at each render could not
  // tell that a later fetch has begun.
  const [startFetch] = useState(latestOnly);

  async function fetchNotification() {
    const { isLatest } = startFetch();
    setStatus('loading');
    try {
      const answer = await inbox.getNotificationData();
      setMessages(answer.messages);
      // When fetches overlap, each answer's messages are shown, but only the last one started may
      // end the loading state. If A and then B start, A's answer leaves the status at "loading".
      if (isLatest()) setStatus(answer.isComplete ? 'loaded' : 'failed');
      if (answer.messages.length === 0) logEvent('inbox_allcaughtup_screen_loaded', { badge_count: '0' });
    } catch (error) {
      if (isLatest()) setStatus('failed');
      logger.error('Error Fetching Notification', { message: errorMessage(error) });
      logEvent('listing_screen_notification_error', { error: String(error) });
    }
  }

  const onInboxFocus = useEffectEvent(async () => {
    void permission.check();
    // Comes before the fetch, so that the cached messages are on screen while the service is
    // asked.
    setMessages(await inbox.listCached());
    await fetchNotification();
    logEvent('inbox_listing_screen_loaded', { badge_count: '0' });
  });

  useEffect(() => {
    if (!isFocused) return;
    dispatch(inboxFocus(true));
    void onInboxFocus();
    // Runs on losing focus and also on unmounting.
    return () => {
      void inbox.markAllMessageRead();
      dispatch(inboxFocus(false));
    };
  }, [isFocused, inbox, dispatch]);

  // What was sent before the device was registered came without a push.
  const hadProfile = useRef(hasProfile);
  const startOverIfFocused = useEffectEvent(() => isFocused && void onInboxFocus());
  // Acts only on the change from no profile to one. With a profile from the start, the focus
  // effect already loads the list, and this would load it twice.
  useEffect(() => {
    if (hasProfile && !hadProfile.current) startOverIfFocused();
    hadProfile.current = hasProfile;
  }, [hasProfile]);

  const onPushNotification = useEffectEvent(() => void fetchNotification());
  const listensToPushes = isFocused && permission.isNotificationEnabled;
  // The effect event lets the listener call the current fetch without subscribing again at each
  // render.
  useEffect(() => {
    if (!listensToPushes) return;
    return KVNotification.addListener(PelkoPushEventTypes.ON_FOREGROUND_NOTIFICATION, () => {
      onPushNotification();
      return true;
    }).remove;
  }, [listensToPushes]);

  useAppStateChange({
    onForeground() {
      if (!isFocused) return;
      void permission.check();
      void fetchNotification();
    },
  });

  useEffect(() => void inbox.readSpotlights().then(setSpotlightStatus), [inbox]);

  // The tiles are memoized on this object, so it changes only with the focus, the coach marks or
  // the inbox, not with each new list.
  const actions = useMemo(
    (): TileActions => ({
      async markAsRead(alertId) {
        const marked = await inbox.markAsRead(alertId);
        // Without a new list the old one stays, and the message keeps its unread label.
        if (marked) setMessages(marked);
      },
      markAsDeleted: async alertId => setMessages(await inbox.markAsDeleted(alertId)),
      onPressSpotLight(key) {
        setSpotlightStatus(before => ({ ...before, [key]: true }));
        void inbox.closeSpotlight(key);
      },
      // A coach mark must not show over another screen, or before it is known whether it was closed.
      spotlightShown: !isFocused || !spotlightStatus || !!spotlightStatus.hideSwapActionableSpotlight,
    }),
    [inbox, isFocused, spotlightStatus],
  );

  return { messages, status, actions, permission, fetchNotification };
}
