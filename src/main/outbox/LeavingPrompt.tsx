import { useSelector } from '@velmora/global-store';
import { lazyScreen } from '@velmora/shared-navigation';
import { useState } from 'react';

const LeavingDialog = lazyScreen(async () => (await import('./LeavingDialog')).LeavingDialog);

export const loadLeavingDialog = () => void LeavingDialog.load().catch(() => {});

/** Somebody waits to sign out. The outbox's own selector would bring the outbox into the start. */
export const useIsLeaving = () => useSelector(({ outbox }) => !!outbox?.leaving);

/** Above all screens, for people also sign out at the PIN prompt. */
export function LeavingPrompt() {
  const isLeaving = useIsLeaving();
  const [wasNeeded, setWasNeeded] = useState(false);
  if (isLeaving && !wasNeeded) setWasNeeded(true);
  // It stays: an iPhone would keep the window of a dialog that is taken away while it still fades in.
  return wasNeeded ? <LeavingDialog /> : null;
}
