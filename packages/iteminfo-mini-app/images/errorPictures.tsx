/*
 * Draws the pictures that go with error and empty states, built from plain shapes in the shared
 * palette. Four of them are drawn on a common blue disc, and two of those add the same cross
 * badge, while the empty box has a canvas of its own. In each picture the paint order is the order
 * of the elements.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { BARS, palette, ROUND_LINE } from './palette';

/**
 * Colours come from the palette alone, so a change there reaches every picture.
 */
const { sky, lightBlue, blue, ink, yellow, white, coral, carton, cartonShade } = palette;

/**
 * Children draw in units of 120 by 120 that are shown at 150, so one unit is 1.25 on screen.
 */
const OnDisc = ({ children }: { readonly children: ReactNode }) => (
  <Svg width={150} height={150} viewBox="0 0 120 120" aria-hidden>
    <Circle cx={60} cy={60} r={58} fill={sky} />
    {children}
  </Svg>
);

/**
 * Goes last among the children, or the artwork would cover it.
 */
const CrossBadge = () => (
  <G>
    <Circle cx={88} cy={82} r={14} fill={coral} />
    <Path {...ROUND_LINE} d="m83 77 10 10m0-10-10 10" stroke={white} strokeWidth={3.5} />
  </G>
);

/**
 * The tiny `v.1` stroke becomes a dot through its round caps, which makes the point of the
 * exclamation mark.
 */
export const TechnicalIssuePicture = () => (
  <OnDisc>
    <Rect x={22} y={30} width={72} height={52} rx={6} fill={ink} />
    <Rect x={27} y={35} width={62} height={42} rx={3} fill={white} />
    <Path {...ROUND_LINE} d="M35 46h34M35 56h22M35 66h28" stroke={lightBlue} strokeWidth={4} />
    <Path {...ROUND_LINE} d="M58 82v9m-14 0h28" stroke={ink} strokeWidth={5} />
    <Path d="m86 60 17 30H69z" fill={yellow} stroke={yellow} strokeWidth={5} strokeLinejoin="round" />
    <Path {...ROUND_LINE} d="M86 70v9m0 6.5v.1" stroke={ink} strokeWidth={3.5} />
  </OnDisc>
);

/**
 * The three arcs have their centre near (60, 86), close to the dot, so they must be moved as one.
 */
export const NetworkIssuesPicture = () => (
  <OnDisc>
    <Path
      {...ROUND_LINE}
      d="M24 50a51 51 0 0 1 72 0M35 61a35 35 0 0 1 50 0"
      stroke={lightBlue}
      strokeWidth={7}
    />
    <Path {...ROUND_LINE} d="M47 73a18 18 0 0 1 26 0" stroke={blue} strokeWidth={7} />
    <Circle cx={60} cy={85} r={6} fill={blue} />
    <CrossBadge />
  </OnDisc>
);

/**
 * Scaled by 1.5, the 36 units of bars become 54 and leave 9 on each side of the 72 wide label.
 */
export const BarcodeErrorPicture = () => (
  <OnDisc>
    <Rect x={22} y={35} width={72} height={48} rx={6} fill={white} />
    <Path d={BARS} fill={ink} transform="translate(31 43) scale(1.5 1.45)" />
    <CrossBadge />
  </OnDisc>
);

/**
 * The handle comes before the lens, whose rim hides its inner end.
 */
export const UnknownItemPicture = () => (
  <OnDisc>
    <Rect x={24} y={42} width={54} height={46} rx={3} fill={carton} />
    <Rect x={21} y={32} width={60} height={14} rx={3} fill={cartonShade} />
    <Path d="M45 32h12v26l-6-4-6 4z" fill={white} />
    <Path {...ROUND_LINE} d="m89 84 10 10" stroke={ink} strokeWidth={7} />
    <Circle cx={77} cy={71} r={17} fill={white} stroke={ink} strokeWidth={4.5} />
    <Path
      {...ROUND_LINE}
      d="M72 67a5 5 0 1 1 7.5 4.3Q77 72.5 77 74.5m0 5.5v.1"
      stroke={blue}
      strokeWidth={3.5}
    />
  </OnDisc>
);

/**
 * Canvas and view box have equal sizes, so one unit is one layout unit.
 */
export const EmptyBoxPicture = () => (
  <Svg width={100} height={108} viewBox="0 0 100 108" aria-hidden>
    <Circle cx={50} cy={56} r={48} fill={sky} />
    <Path d="M24 54 34 42h32l10 12z" fill={ink} opacity={0.55} />
    <Path d="M24 54h52v30a3 3 0 0 1-3 3H27a3 3 0 0 1-3-3z" fill={carton} />
    <Path d="m24 54 10-12-14-6-11 12zm52 0L66 42l14-6 11 12zM24 54h52l6 13H18z" fill={cartonShade} />
    <Path {...ROUND_LINE} d="M50 32v-9m-11 11-4-7m26 7 4-7" stroke={lightBlue} strokeWidth={3} />
  </Svg>
);
