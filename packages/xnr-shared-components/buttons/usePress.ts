import { useEffect, useState } from 'react';
import { easeTo, useAnimatedValue } from '../theme/motion';

const ANIMATION_DURATION = 100;

/** `progress` is only there from a press until the button is back at rest, so resting buttons cost nothing. */
export function usePress(disabled: boolean) {
  const value = useAnimatedValue(0);
  const [phase, setPhase] = useState<'resting' | 'pressing' | 'released'>('resting');
  // A button that is disabled under the finger is never told of the release.
  if (disabled && phase === 'pressing') setPhase('released');

  useEffect(() => {
    if (phase === 'resting') return;
    // The first step is taken at once: waiting for the animation's clock would cost a frame.
    if (phase === 'pressing') value.setValue(0.4);
    const run = easeTo(value, phase === 'pressing' ? 1 : 0, ANIMATION_DURATION, false);
    run.start(({ finished }) => {
      if (finished && phase === 'released') setPhase('resting');
    });
    return () => run.stop();
  }, [phase, value]);

  return {
    progress: phase === 'resting' || disabled ? undefined : value,
    pressIn: () => setPhase('pressing'),
    pressOut: () => setPhase('released'),
  };
}
