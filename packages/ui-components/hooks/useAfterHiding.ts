import { useRef } from 'react';

/** Keeps a step until an overlay has gone, and takes it once. On iOS no other overlay can open before that. */
export function useAfterHiding() {
  const pending = useRef<() => unknown>(undefined);
  return {
    afterHiding(step: () => unknown) {
      pending.current = step;
    },
    onModalHide() {
      const step = pending.current;
      pending.current = undefined;
      step?.();
    },
  };
}
