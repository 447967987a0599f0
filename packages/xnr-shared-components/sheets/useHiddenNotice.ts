import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `onHidden` once for each time a layer was `visible` and is no longer, as soon as its window is `gone`. */
export function useHiddenNotice(visible: boolean, gone: boolean, onHidden?: () => void) {
  const owed = useRef(false);
  const notify = useEffectEvent(() => onHidden?.());
  useEffect(() => {
    if (visible) owed.current = true;
    else if (gone && owed.current) {
      owed.current = false;
      notify();
    }
  }, [visible, gone]);
}
