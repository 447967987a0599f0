import { type FunctionAction, type PlainAction, useDispatch } from '@velmora/global-store';
import { useRef } from 'react';

export type Step = PlainAction | FunctionAction<unknown>;

/** Keeps a step until an overlay has gone, and takes it once. On iOS no overlay can open before that. */
export function useAfterHiding() {
  const dispatch = useDispatch();
  const pending = useRef<Step>(undefined);
  return {
    afterHiding(step: Step) {
      pending.current = step;
    },
    onModalHide() {
      const step = pending.current;
      pending.current = undefined;
      if (typeof step === 'function') dispatch(step);
      else if (step) dispatch(step);
    },
  };
}
