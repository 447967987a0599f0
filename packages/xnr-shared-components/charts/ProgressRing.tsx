import { useEffect, useState } from 'react';
import { type ColorValue, View, type ViewProps } from 'react-native';
import { Ring } from '../indicators/Ring';

export interface ProgressRingProps extends ViewProps {
  readonly size: number;
  readonly ringWidth: number;
  readonly color: ColorValue;
  readonly track?: ColorValue;
  /** From 0 to 1: where the ring stands. */
  readonly progress?: number;
  /** In place of `progress`: fills by itself in so many milliseconds from when it appears. */
  readonly duration?: number;
}

function useElapsedShare(duration: number | undefined) {
  const [share, setShare] = useState(0);
  useEffect(() => {
    if (!duration) return;
    const start = Date.now();
    let frame = requestAnimationFrame(function advance() {
      const elapsed = Date.now() - start;
      setShare(elapsed / duration);
      if (elapsed < duration) frame = requestAnimationFrame(advance);
    });
    return () => cancelAnimationFrame(frame);
  }, [duration]);
  return share;
}

/** A ring that fills clockwise from the top, around its children. */
export function ProgressRing({
  size,
  ringWidth,
  color,
  track,
  progress,
  duration,
  style,
  children,
  ...others
}: ProgressRingProps) {
  const elapsed = useElapsedShare(duration);
  return (
    <View
      {...others}
      style={[{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }, style]}
    >
      <Ring
        radius={size / 2}
        ringWidth={ringWidth}
        share={progress ?? elapsed}
        color={color}
        track={track}
        origin="top"
        fillDirection="clockwise"
      />
      {children}
    </View>
  );
}
