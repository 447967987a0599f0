import { useDispatch, useSelector } from '@velmora/global-store';
import { KVNotification, PelkoPushEventTypes } from '@velmora/push-sdk';
import { useEffect } from 'react';
import { DlxSelectors } from '../../state/remoteConfig';
import { handlePelkoNotification } from '../workflows/clockStatusPush';

// The first listener to claim a push spends it, so a push is applied once however many of these are mounted.
function RenderClockStatusNotification() {
  const dispatch = useDispatch();
  const logLevel = useSelector(DlxSelectors.getClockStatusLogLevel);

  useEffect(() => {
    const subscription = KVNotification.addListener(
      PelkoPushEventTypes.ON_CONTENT_AVAILABLE_NOTIFICATION,
      notification => handlePelkoNotification(notification, dispatch, logLevel),
    );
    return () => subscription.remove();
  }, [dispatch, logLevel]);

  return null;
}

/** While mounted, a punch made anywhere else shows at once instead of at the next poll. */
export function ClockStatusNotification() {
  return useSelector(DlxSelectors.getClockStatusNotifications) ? <RenderClockStatusNotification /> : null;
}
