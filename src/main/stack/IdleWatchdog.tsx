import {
  getBackgroundIdleTime,
  getInactivityTime,
  getPinFeatureEnabled,
  getUserSiteIdPresent,
  useDispatch,
  useSelector,
} from '@velmora/global-store';
import { ActivityMonitor } from '@velmora/ui-components';
import type { ReactNode } from 'react';
import { useIsLocked } from '../../navigation/navigationLock';
import { PinAccessActionCreators } from '../../pin/pinActions';

const FIVE_MINUTES_MS = 300_000;
const FOUR_HOURS_MS = 14_400_000;

// Typed by hand on a console: what is no time must not lock the app at once, and again after each PIN.
const toTime = (value: unknown, fallback: number) => (Number(value) > 0 ? Number(value) : fallback);

/** Asks for the PIN when the device was left lying. */
export function IdleWatchdog({ children }: { readonly children: ReactNode }) {
  const dispatch = useDispatch();
  const enabled = useSelector(state => getUserSiteIdPresent(state) && !!getPinFeatureEnabled(state));
  // Touches on the PIN pad do not reach the monitor, so the unlock itself must start the time anew.
  const locked = useIsLocked();
  const inactivityTime = toTime(useSelector(getInactivityTime), FIVE_MINUTES_MS);
  const backgroundIdleTime = toTime(useSelector(getBackgroundIdleTime), FOUR_HOURS_MS);

  return (
    <ActivityMonitor
      enabled={enabled && !locked}
      inactivityTime={inactivityTime}
      backgroundIdleTime={backgroundIdleTime}
      onIdleTimeLapsed={reason => dispatch(PinAccessActionCreators.promptForPasscode(reason))}
    >
      {children}
    </ActivityMonitor>
  );
}
