import { useEffect, useState } from 'react';
import { easeTo, useAnimatedValue } from './motion';

/** `progress` eases to 1 when `visible` and to 0 when not; `present` stays true until it has got to 0. */
export function usePresence(visible: boolean, duration: number) {
  const progress = useAnimatedValue(0);
  const [present, setPresent] = useState(visible);
  if (visible && !present) setPresent(true);
  useEffect(() => {
    if (!present) return;
    const run = easeTo(progress, visible ? 1 : 0, duration);
    run.start(({ finished }) => {
      if (finished && !visible) setPresent(false);
    });
    return () => run.stop();
  }, [visible, present, duration, progress]);
  return { progress, present };
}
