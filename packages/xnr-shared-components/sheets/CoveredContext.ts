import { createContext, useContext, useState } from 'react';

/** True below a screen that must hide everything, such as the PIN prompt. Windows would float above it. */
export const CoveredContext = createContext(false);

/**
 * The value, which stays as it is while the screen is covered. For what follows the focus: the PIN prompt takes that,
 * but must close nothing below it.
 */
export function useWhenUncovered<Value>(value: Value) {
  const isCovered = useContext(CoveredContext);
  const [held, setHeld] = useState(value);
  if (!isCovered && held !== value) setHeld(value);
  return held;
}
