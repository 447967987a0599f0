import { createSignal } from '@velmora/platform/emitter';
import { useEffect, useLayoutEffect, useState } from 'react';
import { Platform } from 'react-native';

// A window that the system never showed reports no dismissal, and must not hold up all others.
const LONGEST_LEAVING_MS = 1000;

let leavingWindows = 0;
const oneHasLeft = createSignal();

/** iOS silently refuses a window that is raised while another is leaving. There, a window waits for its turn. */
export function useWindowTurn(wanted: boolean) {
  const takesTurns = Platform.OS === 'ios';
  const [isUp, setIsUp] = useState(false);

  // Before any window of the same render asks for its turn.
  useLayoutEffect(() => {
    if (wanted || !isUp) return;
    leavingWindows++;
    const deadline = setTimeout(() => setIsUp(false), LONGEST_LEAVING_MS);
    return () => {
      clearTimeout(deadline);
      leavingWindows--;
      oneHasLeft.send();
    };
  }, [wanted, isUp]);

  useEffect(() => {
    if (!takesTurns || !wanted || isUp) return;
    const askForTurn = () => setIsUp(leavingWindows === 0);
    askForTurn();
    return oneHasLeft.listen(askForTurn);
  }, [takesTurns, wanted, isUp]);

  return {
    isShown: wanted && (isUp || !takesTurns),
    /** The system still holds the window, although it may be on its way out. */
    isUp,
    onDismiss: () => setIsUp(wanted && isUp),
  };
}
