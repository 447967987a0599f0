/*
 * Draws the handheld illustration as vector shapes in a space of 200 by 220 units, scaled to the
 * parent's width and to three quarters of its height. Shapes that come later are painted over
 * earlier ones, so their order matters: the handheld's body covers the foot of the light cone and
 * the inner edge of the yellow side button.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { BARS, palette, ROUND_LINE } from './palette';

/**
 * The arrow ends at x 48 and y 130, level with the middle of the button, which spans 116 to 144;
 * move them together.
 */
const { blue, deepBlue, ink, sky, white, yellow, beam, lightBlue } = palette;

/** A handheld that scans a label, with its side button marked. */
export const InternalDeviceScanner = () => (
  <Svg width="100%" height="75%" viewBox="0 0 200 220" aria-hidden>
    <Circle cx={100} cy={118} r={96} fill={deepBlue} opacity={0.45} />
    <Rect x={62} y={6} width={76} height={46} rx={6} fill={white} />
    <Path d={BARS} fill={ink} transform="translate(73 13) scale(1.5 1.45)" />
    <Path d="M88 86 56 29h88l-32 57z" fill={white} opacity={0.25} />
    <Path {...ROUND_LINE} d="M54 29h92" stroke={beam} strokeWidth={3} />
    <Rect x={59} y={116} width={12} height={28} rx={4} fill={yellow} />
    <Rect x={66} y={82} width={68} height={128} rx={12} fill={ink} />
    <Rect x={72} y={94} width={56} height={98} rx={5} fill={sky} />
    <Path d="M77 94h46a5 5 0 0 1 5 5v9H72v-9a5 5 0 0 1 5-5z" fill={blue} />
    <Rect x={78} y={116} width={18} height={18} rx={3} fill={yellow} />
    <Path
      {...ROUND_LINE}
      d="M103 120h18M103 130h11M80 148h40M80 160h40M80 172h24"
      stroke={lightBlue}
      strokeWidth={4}
    />
    <Path {...ROUND_LINE} d="M92 201h16" stroke={lightBlue} strokeWidth={3} />
    <Path {...ROUND_LINE} d="M22 130h26m-9-10 10 10-10 10" stroke={yellow} strokeWidth={5} />
  </Svg>
);
