import { hardwareBack } from '@velmora/platform/hardwareBack';
import { useEffect, useEffectEvent } from 'react';

/** A handler that returns true swallows the press; one that returns false lets the app go back. */
export function useBackButton(handler: () => boolean) {
  // The newest listener is asked first. Added only once, a covered screen never gets ahead of the one on top.
  const onPress = useEffectEvent(handler);
  useEffect(() => hardwareBack.addListener(() => onPress()), []);
}
