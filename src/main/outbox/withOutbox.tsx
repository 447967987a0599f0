import { UnsentNotice } from '@velmora/ui-components/unsentNotice';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import type { ComponentType } from 'react';
import { LeavingDialog } from './LeavingDialog';

/** The main screens, and above them what becomes of the things that people send. */
export const withOutbox = (Screens: ComponentType) =>
  function ScreensWithOutbox() {
    return (
      <>
        <Screens />
        <UnsentNotice />
        {/* People also sign out at the PIN prompt. */}
        <CoveredContext value={false}>
          <LeavingDialog />
        </CoveredContext>
      </>
    );
  };
