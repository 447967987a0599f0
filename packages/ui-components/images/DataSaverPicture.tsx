/*
 * Draws a fixed-size picture from shapes in theme colors, where later shapes cover earlier ones,
 * so their order matters.
 */
import { Circle, Path, Svg } from '@velmora/xnr-shared-components/icons';
import { ColorScale } from '@velmora/xnr-shared-components/theme';

const { blue, glimmet, white } = ColorScale;

/** A handheld with signal bars, and a coin saved. */
export function DataSaverPicture() {
  // The view box equals the size, so one unit is one layout point. The white screen spans 46 to 94
  // inside a body from 42 to 98, leaving a frame of 4 at each side. Screen readers skip the
  // picture.
  return (
    <Svg width={140} height={100} viewBox="0 0 140 100" aria-hidden>
      <Path d="M4 100a66 66 0 0 1 132 0z" fill={blue[10]} />
      <Path d="M42 100V20a10 10 0 0 1 10-10h36a10 10 0 0 1 10 10v80z" fill={blue[160]} />
      <Path d="M46 100V21a7 7 0 0 1 7-7h34a7 7 0 0 1 7 7v79z" fill={white} />
      <Path d="M64.5 19.5h11" stroke={blue[160]} strokeWidth={3} strokeLinecap="round" />
      <Path d="M56 68v-5M65.3 68V56" stroke={blue[100]} strokeWidth={6} strokeLinecap="round" />
      <Path d="M74.7 68V48M84 68V40" stroke={blue[30]} strokeWidth={6} strokeLinecap="round" />
      <Circle cx={103} cy={76} r={16} fill={glimmet[100]} />
      <Path
        d="M96 76l5 5 9-10"
        fill="none"
        stroke={blue[160]}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
