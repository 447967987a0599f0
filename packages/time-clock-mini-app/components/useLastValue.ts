import { useState } from 'react';

/** The value as it was last shown: an overlay keeps its content while it leaves. */
export function useLastValue<Value>(value: Value | null, isShown: boolean) {
  const [last, setLast] = useState(value);
  if (isShown && last !== value) setLast(value);
  return isShown ? value : last;
}
