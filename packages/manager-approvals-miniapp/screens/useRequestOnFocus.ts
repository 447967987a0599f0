import { useIsFocused } from '@react-navigation/native';
import { type PlainAction, useDispatch, useSelector } from '@velmora/global-store';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { getSubmitStatus } from '../state/selectors';

/** Sends a screen's request whenever the screen comes to the top, and when it is pulled down. */
export function useRequestOnFocus(request: PlainAction, fetching: boolean) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  // A manager may go back while batches are under way. What is loaded then would list requests that are about to go.
  const isSubmitting = useSelector(getSubmitStatus) === 'running';
  const [isPulled, setPulled] = useState(false);
  const refreshing = isPulled && fetching;

  function reload(byPull = false) {
    setPulled(byPull);
    dispatch(request);
  }

  // Before the first paint, which would else say that nothing waits.
  const onFocus = useEffectEvent(reload);
  useLayoutEffect(() => {
    if (isFocused && !isSubmitting) onFocus();
  }, [isFocused, isSubmitting]);

  return {
    /** After a pull, what is there stays, under the pull's own indicator. */
    showsSpinner: isSubmitting || (fetching && !refreshing),
    pull: { refreshing, onRefresh: () => reload(true) },
    retry: () => reload(),
  };
}
