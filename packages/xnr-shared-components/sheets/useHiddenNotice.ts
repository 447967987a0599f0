import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Calls `onHidden` once for each time a layer was `visible` and is no longer. Unless its window is known to
 * be `gone` by then, that waits for a call of the returned function.
 */
export function useHiddenNotice(visible: boolean, gone: boolean, onHidden?: () => void) {
  const owed = useRef(false);
  const notify = () => {
    if (visible || !owed.current) return;
    owed.current = false;
    onHidden?.();
  };
  const notifyNow = useEffectEvent(notify);
  useEffect(() => {
    if (visible) owed.current = true;
    else if (gone) notifyNow();
  }, [visible, gone]);
  return notify;
}
