/*
 * Builds the home app's colours, fonts, metrics and card style on top of the shared ones. Where
 * both sides define a key, the order of the spreads decides which value holds.
 */
import { Fonts as commonFonts } from '@velmora/xnr-shared-components/fonts';
import { Metrics as common } from '@velmora/xnr-shared-components/metrics';
import { ColorScale } from '@velmora/xnr-shared-components/theme';

const { blue, glimmet, gray, green, red, white } = ColorScale;

export const Colors = {
  white,
  grayF8: gray[5],
  gray2e2: gray[160],
  blue007: blue[100],
  yellowFFC: glimmet[100],
  redE9: '#e95454',

  line: gray[10],
  quietText: gray[130],
  banner: blue[10],
  birthday: blue[100],
  anniversary: blue[130],
  online: '#6dd400',
  onlineBorder: green[100],
  offlineBorder: gray[120],
  absent: red[100],
  absentBackground: red[10],
  card: { background: white },
};

/**
 * The shared sizes are spread last, so 36 is only a fallback for when they have no `h2`.
 */
export const Fonts = { ...commonFonts, size: { h2: 36, ...commonFonts.size } } as const;

/**
 * The own margins come last here and win over shared ones of the same name.
 */
export const Metrics = {
  ...common,
  margins: { ...common.margins, zero: 0, listBottom: 48 },
} as const;

const shadow = { boxShadow: '0 1px 3px rgba(0, 0, 0, 0.15)' };

export const ApplicationStyles = {
  shadow,
  card: { ...shadow, borderRadius: 8, backgroundColor: Colors.card.background },
};
