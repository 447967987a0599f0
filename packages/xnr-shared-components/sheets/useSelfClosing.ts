import { useState } from 'react';

/** For a layer that hides itself when it closes, and shows again only when `visible` has changed. */
export function useSelfClosing(visible: boolean, onClose?: () => void) {
  const [closed, setClosed] = useState(false);
  if (closed && !visible) setClosed(false);

  function close() {
    onClose?.();
    setClosed(true);
  }
  return [visible && !closed, close] as const;
}
