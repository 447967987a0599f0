import { useIsFocused } from '@react-navigation/native';
import { type PlainAction, useDispatch } from '@velmora/global-store';
import { useEffectEvent, useLayoutEffect, useState } from 'react';

/** Sends a screen's request whenever the screen comes to the top, and when it is pulled down. */
export function useRequestOnFocus(request: PlainAction, fetching: boolean) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const [isPulled, setPulled] = useState(false);
  const refreshing = isPulled && fetching;

  function reload(byPull = false) {
    setPulled(byPull);
    dispatch(request);
  }

  // Before the first paint, which would else say that nothing waits.
  const onFocus = useEffectEvent(reload);
  useLayoutEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);

  return {
    /** After a pull, what is there stays, under the pull's own indicator. */
    showsSpinner: fetching && !refreshing,
    pull: { refreshing, onRefresh: () => reload(true) },
    retry: () => reload(),
  };
}
