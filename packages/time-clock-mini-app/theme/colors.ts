import { ColorScale } from '@velmora/ui-components';
import { palette } from './palette';

const { gray, blue, red, green, glimmet } = ColorScale;

export const colors = {
  ...palette,
  white: '#ffffff',
  black: '#000000',
  Gray160: gray[160],
  Gray10: gray[10],
  chatMessageText: gray[140],
  chatInputPlaceholder: gray[100],
  refreshSpinner: gray[100],
  avatarBorderAlt: gray[100],
  placeholderText: '#6d6e71',
  headerText: gray[160],
  subHeaderText: gray[140],
  mediumText: '#6b6b6b',
  darkestText: '#000000',
  warningBoxBackground: gray[10],
  warningBoxTextColor: gray[160],
  assistantPrimary: blue[100],
  assistantPrimaryDark: blue[160],
  fireText: red[100],
  punchLogEditTint: red[100],
  screenBackground: gray[5],
  chipHighlightBg: blue[10],
  clockedInCircle: '#6dd400',
  greatText: green[100],
  criticalText: red[130],
  warningBackground: glimmet[10],
  warningMessageBorder: glimmet[100],
  warningMessageText: '#662b0d',

  /** The two digits that give a six-digit colour this opacity, in percent. */
  Opacity: (percentage: number) =>
    Math.round((percentage * 255) / 100)
      .toString(16)
      .padStart(2, '0'),
} as const;
