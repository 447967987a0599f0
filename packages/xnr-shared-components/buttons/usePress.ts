import { useEffect, useState } from 'react';
import { easeTo, useAnimatedValue } from '../theme/motion';

const ANIMATION_DURATION = 100;
const FIRST_STEP = 0.4;

/** `progress` is only there from a press until the button is back at rest, so resting buttons cost nothing. */
export function usePress(disabled: boolean) {
  const value = useAnimatedValue(0);
  const [phase, setPhase] = useState<'resting' | 'pressing' | 'released'>('resting');
  // A disabled button is never told of the release, and an animation that nothing renders stops where it is.
  if (disabled && phase !== 'resting') setPhase('resting');

  useEffect(() => {
    if (phase === 'resting') return;
    const run = easeTo(value, phase === 'pressing' ? 1 : 0, ANIMATION_DURATION, false);
    run.start(({ finished }) => {
      if (finished && phase === 'released') setPhase('resting');
    });
    return () => run.stop();
  }, [phase, value]);

  return {
    progress: phase === 'resting' ? undefined : value,
    pressIn: () => {
      // Waiting for the animation's clock would cost a frame.
      value.setValue(FIRST_STEP);
      setPhase('pressing');
    },
    pressOut: () => setPhase('released'),
  };
}
