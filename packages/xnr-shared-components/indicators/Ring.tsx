/*
 * Draws a ring as two circles on the same line: a full track, and over it an arc for the share.
 * The view box has its zero point in the middle, so turning and mirroring the arc keep it on the
 * track.
 */
import type { ColorValue } from 'react-native';
import { Circle, Svg } from '../icons/shapes';

// A circle's line starts at its right and runs clockwise.
const TURNS = { right: 0, bottom: 90, left: 180, top: 270 };

export interface RingProps {
  readonly radius: number;
  readonly ringWidth: number;
  /** From 0 to 1. */
  readonly share: number;
  readonly color?: ColorValue;
  readonly track?: ColorValue;
  readonly inside?: ColorValue;
  readonly origin?: keyof typeof TURNS;
  readonly fillDirection?: 'clockwise' | 'counterclockwise';
}

const BEHIND = { position: 'absolute' } as const;

export function Ring({
  radius,
  ringWidth,
  share,
  color,
  track = 'none',
  inside = 'none',
  origin = 'left',
  fillDirection = 'counterclockwise',
}: RingProps) {
  const size = 2 * radius;
  // A stroke lies half on each side of its line. With radius 38 and width 8 the line runs at 34,
  // so the ring covers 30 to 38.
  const middle = radius - ringWidth / 2;
  // The full length of the line. A dash is a share of it, and the gap after it is a whole round,
  // so no second dash appears.
  const round = 2 * Math.PI * middle;
  return (
    <Svg width={size} height={size} viewBox={`${-radius} ${-radius} ${size} ${size}`} style={BEHIND}>
      <Circle r={middle} fill={inside} stroke={track} strokeWidth={ringWidth} />
      {share > 0 ? (
        <Circle
          r={middle}
          fill="none"
          stroke={color}
          strokeWidth={ringWidth}
          strokeDasharray={share < 1 ? [share * round, round] : undefined}
          transform={`rotate(${TURNS[origin]}) scale(1 ${fillDirection === 'clockwise' ? 1 : -1})`}
        />
      ) : null}
    </Svg>
  );
}
