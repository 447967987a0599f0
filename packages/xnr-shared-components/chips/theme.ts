/*
 * Holds the chip styles per variant, all derived from singlemedium by merging in what differs.
 * Chips picks a variant by joining single or multiple with the size, so the keys must keep that
 * form.
 */
import { ColorScale } from '../theme/ColorScale';
import { composeTheme, deepMerge } from '../theme/compose';
import { textStyle } from '../typography/fonts';

const { black, gray, white } = ColorScale;

const selected = { face: { borderColor: black }, text: { ...textStyle(14, 20, 'bold'), color: black } };
const pressed = { face: { backgroundColor: gray[10] } };

/**
 * The container under static belongs to the row around the chips and has no states; the other keys
 * style a single chip. A pressed chip that is selected has its own entry, which joins the black
 * border and bold text with the pressed background.
 */
const singlemedium = {
  static: { container: { flexDirection: 'row', paddingVertical: 8, paddingHorizontal: 12 } },
  default: {
    face: {
      borderWidth: 1,
      borderStyle: 'solid',
      borderColor: gray[50],
      borderRadius: 4,
      backgroundColor: white,
      marginVertical: 8,
      marginHorizontal: 4,
      paddingVertical: 6,
      paddingHorizontal: 16,
    },
    text: { ...textStyle(14, 20), color: black },
    image: { marginRight: -8 },
    spinnerContainer: {
      position: 'absolute',
      alignItems: 'center',
      width: '100%',
      left: 23,
      marginVertical: 7,
    },
    spinner: { color: white },
  },
  disabled: { face: { backgroundColor: gray[10], borderColor: 'transparent' }, text: { color: gray[50] } },
  pressed,
  selected,
  selectedpressed: deepMerge(selected, pressed),
} as const;

/**
 * Padding of 10 in place of 6 makes a chip 8 higher, 14 makes it 16 higher.
 */
const taller = (paddingVertical: number) =>
  deepMerge(singlemedium, {
    default: { face: { paddingVertical, paddingHorizontal: 8 }, image: { marginRight: 0 } },
  });

const wrapping = { static: { container: { justifyContent: 'center', flexWrap: 'wrap' } } } as const;

const theme = {
  chips: {
    singlemedium,
    multiplemedium: deepMerge(singlemedium, wrapping),
    singlelarge: taller(10),
    multiplelarge: deepMerge(taller(10), wrapping),
    singlexlarge: taller(14),
    multiplexlarge: deepMerge(taller(14), wrapping),
  },
};

export const composed = composeTheme(theme);

export default theme;
