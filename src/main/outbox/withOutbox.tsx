import { UnsentNotice } from '@velmora/ui-components/unsentNotice';
import { type ComponentType, useEffect } from 'react';
import { loadLeavingDialog } from './LeavingPrompt';

/** The main screens, and above them what did not arrive of the things that people send. */
export const withOutbox = (Screens: ComponentType) =>
  function ScreensWithOutbox() {
    // Whoever signs out may have no connection then.
    useEffect(loadLeavingDialog, []);
    return (
      <>
        <Screens />
        <UnsentNotice />
      </>
    );
  };
