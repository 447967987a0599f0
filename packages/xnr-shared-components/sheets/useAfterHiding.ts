import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `onHidden` each time `shown` turns false, after the screen has been drawn without the thing. */
export function useAfterHiding(shown: boolean, onHidden?: () => void) {
  const wasShown = useRef(false);
  const tell = useEffectEvent(() => onHidden?.());
  useEffect(() => {
    if (wasShown.current && !shown) tell();
    wasShown.current = shown;
  }, [shown]);
}
