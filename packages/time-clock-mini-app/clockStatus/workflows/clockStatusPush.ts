import type { Dispatch, FunctionAction } from '@velmora/global-store';
import { readServerClock } from '../../serverTime/workflows/serverClock';
import type { StorePunch } from '../../services/wireFormats';
import { getMomentObject } from '../../shared/dates';
import { sendDebug, sendInfo } from '../../shared/logging';
import { GlobalSelectors } from '../../state/globalSelectors';
import { cancelClockStatusRead } from './readClockStatus';
import { handlePunchTypeClockStatusUpdate } from './updateClockStatus';

const CATEGORY = 'YMK-ClockStatus';

interface ClockStatusPush {
  readonly customData: Pick<StorePunch, 'clockStatus' | 'lastPunchType'>;
}

function isClockStatusPush(notification: unknown): notification is ClockStatusPush {
  const data = (notification as { customData?: Record<string, unknown> } | null | undefined)?.customData;
  return data?.category === CATEGORY && !!data.clockStatus;
}

const setClockStatusWithPelkoNotification =
  ({ customData }: ClockStatusPush): FunctionAction =>
  (dispatch, getState) => {
    dispatch(cancelClockStatusRead());
    // A push tells no time. Its arrival is weighed against punches in server time, so that clock is asked first.
    const now = getMomentObject(
      readServerClock(getState()) ?? Date.now(),
      GlobalSelectors.getTimeZoneId(getState()),
    );
    dispatch(
      handlePunchTypeClockStatusUpdate(customData.clockStatus, customData.lastPunchType, now, 'pelko'),
    );
  };

function logPelkoNotificationReceived(logLevel: unknown, notification: ClockStatusPush) {
  const send = (logLevel === 'info' && sendInfo) || (logLevel === 'debug' && sendDebug);
  if (send) send('received_pelko_push', { message: notification });
}

/** Says whether the push was ours, and so is spent. */
export function handlePelkoNotification(notification: unknown, dispatch: Dispatch, logLevel: unknown) {
  if (!isClockStatusPush(notification)) return false;
  logPelkoNotificationReceived(logLevel, notification);
  dispatch(setClockStatusWithPelkoNotification(notification));
  return true;
}
