import { type ReactElement, useContext, useState, useSyncExternalStore } from 'react';
import { WindowPlace } from './useWindowTurn';

/**
 * For what something other than its navigator takes away, such as a clock out. Before another component, or one with
 * another key, comes in its place, its windows leave one after the other. Of several that lie on each other, an iPhone
 * would keep the lower ones over the app for ever. Others' windows may stay: it must not go on working below them.
 */
export function WindowsFirst({ children }: { readonly children: ReactElement }) {
  const outer = useContext(WindowPlace);
  const [place] = useState(() => {
    let own: object | undefined;
    const take = (window: object) => {
      own = window;
      outer.place.take(window);
    };
    return { ...outer.place, take, isTaken: () => outer.place.isTakenBy(own) };
  });
  const hasWindow = useSyncExternalStore(place.onFreed, place.isTaken, place.isTaken);
  const [shown, setShown] = useState(children);
  const isReplaced = shown.type !== children.type || shown.key !== children.key;
  const isLeaving = isReplaced && hasWindow;
  if (!isLeaving && shown !== children) setShown(children);
  return <WindowPlace value={{ place, isOpen: outer.isOpen && !isLeaving }}>{shown}</WindowPlace>;
}
