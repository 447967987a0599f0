/*
 * Holds the styles of flags, badges, supportive lines and tags. In the families built on box,
 * default carries the measures and most other entries only colours, made by outlined and filled. A
 * variant therefore has to be looked up together with its default to be complete.
 */
import { ColorScale } from '../theme/ColorScale';
import { composeTheme, deepMerge } from '../theme/compose';
import { ROUND } from '../theme/styles';
import { textStyle } from '../typography/fonts';

const { black, blue, glimmet, gray, green, purple, red, white } = ColorScale;

/**
 * The transparent border takes up its width in each variant, so outlined ones, which just colour
 * it, come out the same size as filled ones.
 */
const box = {
  container: {
    paddingVertical: 3,
    paddingHorizontal: 7,
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: 'transparent',
    borderRadius: 2,
    backgroundColor: white,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
  },
  text: { ...textStyle(12, 16), color: black },
} as const;

/**
 * Text and icon share one colour, so an icon cannot drift from its label.
 */
const ink = (color: string) => ({ text: { color }, icon: { tintColor: color } });
const outlined = (color: string) => ({ container: { borderColor: color }, ...ink(color) });
/**
 * White lettering suits the strong fills; the pale ones, such as blue[10], pass a dark colour of
 * their own.
 */
const filled = (backgroundColor: string, color: string = white) => ({
  container: { backgroundColor },
  ...ink(color),
});

/**
 * The count badge is the exception among the variants: it also changes measures, with a minimum
 * text width of 6 so that a narrow digit does not make the pill too slim. Tags start from box with
 * white text and a 16 by 16 icon, and each tag variant then sets both colours through ink.
 */
const theme = {
  flags: {
    flags: {
      default: box,
      general: outlined(blue[110]),
      rollback: outlined(red[100]),
      filled: filled(blue[110]),
    },
    badges: {
      default: box,
      availability: filled(blue[10], blue[120]),
      informational: filled(gray[10], gray[110]),
      media: outlined(gray[100]),
      count: {
        container: { paddingVertical: 1, paddingHorizontal: 1, borderRadius: ROUND, borderColor: gray[50] },
        text: {
          fontSize: 10,
          lineHeight: 12,
          minWidth: 6,
          height: 12,
          marginHorizontal: 3,
          textAlign: 'center',
          color: gray[110],
        },
      },
    },
    supportive: {
      default: {
        container: { flexDirection: 'row', alignItems: 'center' },
        text: { ...textStyle(12, 16), marginLeft: 4 },
      },
    },
    tags: {
      default: deepMerge(box, {
        container: { flexDirection: 'row' },
        icon: { tintColor: white, width: 16, height: 16, marginRight: 4 },
        text: { color: white },
      } as const),
      primary: filled(blue[160]),
      secondary: outlined(blue[130]),
      tertiary: filled(blue[10], blue[130]),
      primaryRed: filled(red[100]),
      secondaryRed: outlined(red[130]),
      tertiaryRed: filled(red[10], red[130]),
      primaryGlimmet: filled(glimmet[100], black),
      secondaryGlimmet: outlined(glimmet[140]),
      tertiaryGlimmet: filled(glimmet[10], glimmet[140]),
      primaryGreen: filled(green[100]),
      secondaryGreen: outlined(green[130]),
      tertiaryGreen: filled(green[10], green[130]),
      primaryPurple: filled(purple[100]),
      secondaryPurple: outlined(purple[130]),
      tertiaryPurple: filled(purple[10], purple[130]),
      primaryGray: filled(gray[100]),
      secondaryGray: outlined(gray[130]),
      tertiaryGray: filled(gray[10], gray[130]),
    },
  },
} as const;

/**
 * Badge looks its styles up in this composed form, by path and variant name.
 */
export const composed = composeTheme(theme);

export default theme;
