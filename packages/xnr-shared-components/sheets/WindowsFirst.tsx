import { type ReactElement, useContext, useState, useSyncExternalStore } from 'react';
import { WindowPlace } from './useWindowTurn';

/**
 * For what something other than its navigator takes away, such as a clock out. Before another component, or one with
 * another key, comes in its place, its windows leave one after the other. Of several that lie on each other, an iPhone
 * would keep the lower ones over the app for ever.
 */
export function WindowsFirst({ children }: { readonly children: ReactElement }) {
  const outer = useContext(WindowPlace);
  const hasWindow = useSyncExternalStore(outer.place.onFreed, outer.place.isTaken, outer.place.isTaken);
  const [shown, setShown] = useState(children);
  const isReplaced = shown.type !== children.type || shown.key !== children.key;
  const isLeaving = isReplaced && hasWindow;
  if (!isLeaving && shown !== children) setShown(children);
  return <WindowPlace value={isLeaving ? { ...outer, isOpen: false } : outer}>{shown}</WindowPlace>;
}
