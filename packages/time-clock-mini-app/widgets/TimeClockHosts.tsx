import { useSelector } from '@velmora/global-store';
import { CheckClockingStatus } from '../clocking/components/CheckClockingStatus';
import { ConfirmationDialog } from '../clocking/components/ConfirmationDialog';
import { ClockStatusNotification } from '../clockStatus/components/ClockStatusNotification';
import { ClockStatusTimer } from '../clockStatus/components/ClockStatusTimer';
import { KorvaniTimeTimer } from '../serverTime/components/KorvaniTimeTimer';
import { getAssociateKey } from '../shared/associate';

/** All of the time clock that runs whichever screen is open. Mount it once, with the main stack. */
export function TimeClockHosts() {
  const associate = useSelector(getAssociateKey);
  return (
    <>
      {/* A sheet that is still leaving must not take its step for the next associate. */}
      <ConfirmationDialog key={associate} />
      <KorvaniTimeTimer />
      <ClockStatusTimer />
      <ClockStatusNotification />
      <CheckClockingStatus />
    </>
  );
}
