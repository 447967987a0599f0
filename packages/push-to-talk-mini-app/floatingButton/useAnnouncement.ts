import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect, useState } from 'react';
import { NotificationActions, NotificationSelectors } from '../state/notifications';
import { SpeechSelectors } from '../state/speech';

const LINGER_MS = 3000;

/** The notice of the talk that is being heard. It lingers for a moment afterwards, so that it can be read. */
export function useAnnouncement() {
  const dispatch = useDispatch();
  const incoming = useSelector(NotificationSelectors.getIncomingNotification);
  const isPlaying = useSelector(SpeechSelectors.isPlayingAny);
  const [hasOneEnded, setOneEnded] = useState(false);

  useEffect(() => {
    if (!incoming || isPlaying) return;
    const timer = setTimeout(() => {
      dispatch(NotificationActions.unsetIncomingNotification());
      setOneEnded(true);
    }, LINGER_MS);
    return () => clearTimeout(timer);
  }, [incoming, isPlaying, dispatch]);

  return { incoming, isPlaying, hasOneEnded };
}
