/*
 * Names the colours of the mini app by their use, so that components need not pick shades
 * themselves. Most come from the shared ColorScale and follow it when it changes; the literal
 * values do not. Several names may share a shade, so choose by purpose, not by look.
 */
import { ColorScale } from '@velmora/ui-components';

const { gray, blue, red, green, glimmet } = ColorScale;

/**
 * Opacity gives a suffix to put after a '#rrggbb' colour, not a colour. 50 becomes 127.5, rounds
 * to 128 and gives '80'; 5 becomes 13, which is 'd' and is padded to '0d'. Stay within 0 to 100,
 * as 101 already gives three digits, and do not add it to windowTint, which is an rgba() text.
 */
export const colors = {
  white: '#ffffff',
  black: '#000000',
  Gray160: gray[160],
  Gray10: gray[10],
  assistantPrimary: blue[100],
  assistantPrimaryDark: blue[160],
  primary: '#003c72',
  secondary: glimmet[100],
  emergency: '#d90a1b',

  text: gray[160],
  headerText: gray[160],
  subHeaderText: gray[140],
  chatMessageText: gray[140],
  lightText: gray[100],
  chatInputPlaceholder: gray[100],
  placeholderText: '#6d6e71',
  mediumText: '#6b6b6b',
  darkestText: '#000000',
  disabledText: gray[50],
  calmText: blue[130],
  greatText: green[100],
  criticalText: red[130],
  fireText: red[100],

  screenBackground: gray[5],
  windowTint: 'rgba(0, 0, 0, 0.54)',
  badgeBackground: red[100],
  chipHighlightBg: blue[10],
  clockedInCircle: '#6dd400',
  presence: { atLunch: '#bcd1fa' },
  disabledCircle: gray[50],
  punchLogEditTint: red[100],
  refreshSpinner: gray[100],

  line: gray[20],
  borderDark: gray[100],
  avatarBorderAlt: gray[100],

  warningBoxBackground: gray[10],
  warningBoxBorder: gray[50],
  warningBoxTextColor: gray[160],
  warningBackground: glimmet[10],
  warningMessageBorder: glimmet[100],
  warningMessageText: '#662b0d',

  /** The two digits that give a six-digit colour this opacity, in percent. */
  Opacity: (percentage: number) =>
    Math.round((percentage * 255) / 100)
      .toString(16)
      .padStart(2, '0'),
} as const;
