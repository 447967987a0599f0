import { getUserSession, useSelector } from '@velmora/global-store';
import { WindowsFirst } from '@velmora/xnr-shared-components/WindowsFirst';
import { CheckClockingStatus } from '../clocking/components/CheckClockingStatus';
import { ConfirmationDialog } from '../clocking/components/ConfirmationDialog';
import { UnansweredPunch } from '../clocking/components/UnansweredPunch';
import { ClockStatusNotification } from '../clockStatus/components/ClockStatusNotification';
import { ClockStatusTimer } from '../clockStatus/components/ClockStatusTimer';
import { LinkedUserRetry } from '../employee/LinkedUserRetry';
import { KorvaniTimeTimer } from '../serverTime/components/KorvaniTimeTimer';

/** All of the time clock that runs whichever screen is open. Mount it once, with the main stack. */
export function TimeClockHosts() {
  const session = useSelector(getUserSession);
  return (
    <>
      {/* A sheet that is still leaving must not take its step for the next associate. */}
      <WindowsFirst>
        <ConfirmationDialog key={session} />
      </WindowsFirst>
      <KorvaniTimeTimer />
      <ClockStatusTimer />
      <ClockStatusNotification />
      <UnansweredPunch />
      <CheckClockingStatus />
      <LinkedUserRetry />
    </>
  );
}
