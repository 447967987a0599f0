import { createContext, useContext, useState } from 'react';

/**
 * What people have typed and chosen in a sheet, by name. The PIN prompt takes a sheet's content away, and it comes back
 * with what is in here.
 */
export const KeptContext = createContext<Map<string, unknown> | undefined>(undefined);

/** The state of a component in a sheet. It starts with `initial` each time its sheet or panel opens. */
export function useKeptState<Value>(name: string, initial: Value) {
  const kept = useContext(KeptContext);
  const [value, setValue] = useState(() => (kept?.has(name) ? (kept.get(name) as Value) : initial));

  function change(next: Value) {
    kept?.set(name, next);
    setValue(next);
  }
  return [value, change] as const;
}
