/*
 * Holds the styles of alerts, messages, snackbars and tooltips as one plain object and composes it
 * for useTheme. Alert and Message add their type to the path, while Snackbar has a single fixed
 * entry. Two helpers build the coloured variants, which list only colours; the layout stands in
 * default.
 */
import { ColorScale } from '../theme/ColorScale';
import { composeTheme } from '../theme/compose';
import { shadowLarge } from '../theme/shadows';
import { ROUND } from '../theme/styles';
import { tooltip } from './tooltipTheme';

const { black, glimmet, gray, green, orange, pink, purple, red, white } = ColorScale;

/**
 * White on a strong colour. The last value is a bare colour and not a style: Alert reads it as a
 * string for the close button's background while pressed.
 */
const strongAlert = (backgroundColor: string, underlayColor: string) => ({
  container: { backgroundColor },
  text: { color: white },
  icon: { tintColor: white },
  close: { tintColor: white },
  underlayColor,
});

/**
 * Uses three steps of one scale: 10 fills the box, 50 draws its thin border and 100 the thick bar.
 * The ink is passed separately because its step differs: 110 for red, 160 for glimmet, 130 for
 * green.
 */
const tintedMessage = (scale: Readonly<Record<10 | 50 | 100, string>>, ink: string) => ({
  container: { borderColor: scale[100] },
  containerInner: { backgroundColor: scale[10], borderColor: scale[50] },
  text: { color: ink },
  icon: { tintColor: ink },
});

/**
 * In a message the outer box has only a left border, 5 wide, and the inner box a border of 1 on
 * the other three sides, so the two never run side by side. Only the inner box's right corners are
 * rounded, as its left side meets the bar. The snackbar's hitSlop is a set of insets for its
 * button, not a style.
 */
const theme = {
  messaging: {
    alert: {
      default: {
        container: {
          backgroundColor: gray[20],
          flexDirection: 'row',
          alignItems: 'flex-start',
          paddingLeft: 16,
          paddingRight: 0,
        },
        text: { color: black, lineHeight: 20, marginVertical: 8, flex: 1 },
        icon: { tintColor: black, marginLeft: -8, marginRight: 8, marginVertical: 9 },
        closeContainer: { borderRadius: ROUND, marginVertical: 5, marginHorizontal: 4, padding: 4 },
        close: { tintColor: black },
        underlayColor: gray[5],
      },
      info: strongAlert(orange[120], orange[140]),
      info2: strongAlert(pink[120], pink[140]),
      info3: strongAlert(purple[110], purple[130]),
      error: strongAlert(red[120], red[140]),
    },
    message: {
      default: {
        container: {
          borderWidth: 0,
          borderLeftWidth: 5,
          borderColor: black,
          borderStyle: 'solid',
          borderRadius: 4,
        },
        containerInner: {
          flexDirection: 'row',
          borderWidth: 1,
          borderLeftWidth: 0,
          borderColor: gray[50],
          borderTopRightRadius: 4,
          borderBottomRightRadius: 4,
          backgroundColor: gray[10],
          paddingLeft: 12,
          paddingRight: 16,
          paddingVertical: 8,
        },
        text: { color: black, lineHeight: 20, flex: 1, alignSelf: 'center' },
        icon: { tintColor: black, marginRight: 9, marginVertical: 1 },
      },
      error: tintedMessage(red, red[110]),
      warning: tintedMessage(glimmet, glimmet[160]),
      info: {},
      success: tintedMessage(green, green[130]),
    },
    snackbar: {
      static: {
        container: {
          ...shadowLarge,
          backgroundColor: gray[160],
          margin: 16,
          flexDirection: 'row',
          borderRadius: 4,
        },
        text: { fontSize: 14, padding: 16, color: white, flex: 1 },
        button: { padding: 16, paddingLeft: 8, flexShrink: 1, maxWidth: 120 },
        hitSlop: { left: 16, top: 16, right: 16, bottom: 16 },
      },
    },
    tooltip,
  },
} as const;

/**
 * Built once on load and shared by the components of this folder.
 */
export const composed = composeTheme(theme);

export default theme;
