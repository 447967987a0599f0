/*
 * Builds the button styles by crossing sizes with palettes: shape gives the measures, paint turns
 * a few colours into face, text, image and spinner styles, and button merges the two once per
 * state. The links go their own way through link, as they have neither a box nor an icon colour.
 * Everything is computed once, when the module loads. The finished tree is exported as it is and
 * also passed through composeTheme.
 */
import { ColorScale } from '../theme/ColorScale';
import { composeTheme, deepMerge } from '../theme/compose';
import { getFont, textStyle } from '../typography/fonts';

const { black, blue, gray, red, white } = ColorScale;
// See-through in the colour they fade to, so that a press does not pass through black.
const clearGray = `${gray[20]}00`;
/**
 * Appending 00 as the alpha needs the scale to hold six-digit hex colours; a named colour or a
 * short hex would break here.
 */
const clearWhite = `${white}00`;

interface Colors {
  readonly fill: string;
  readonly border?: string;
  readonly label: string;
  readonly icon?: string;
  readonly spinner?: string;
}

type Palette = Readonly<Record<'default' | 'pressed' | 'disabled', Colors>>;

/**
 * Only fill and label are required: a missing border takes the fill, a missing icon or spinner the
 * label. So { fill: blue[100], label: white } gives a blue border and a white icon and spinner.
 */
const paint = ({ fill, border = fill, label, icon = label, spinner = label }: Colors) => ({
  face: { backgroundColor: fill, borderColor: border },
  text: { color: label },
  image: { tintColor: icon },
  spinner: { color: spinner },
});

/**
 * The spinner lies over the text, and its margin centres a height of 24: (38 - 24) / 2 = 7 for
 * regular, (30 - 24) / 2 = 3 for small.
 */
const shape = (borderRadius: number, inset: number, fontSize: number, height: number) =>
  ({
    face: { borderWidth: 1, borderStyle: 'solid', borderRadius, paddingHorizontal: inset },
    text: { ...textStyle(fontSize, height, 'bold'), textAlign: 'center', height },
    spinnerContainer: {
      position: 'absolute',
      alignItems: 'center',
      width: '100%',
      left: inset,
      marginVertical: (height - 24) / 2,
    },
  }) as const;

/**
 * The text height plus the border of 1 above and below makes the button 40 high here and 32 in
 * small, so each radius is large enough for fully round ends.
 */
const regular = shape(40, 23, 16, 38);
const small = shape(32, 15, 14, 30);

/**
 * The text collapses to no height, which leaves the icon and an even padding of 6 to set the size.
 */
const iconOnly = deepMerge(regular, {
  face: { paddingHorizontal: 6, paddingVertical: 6 },
  text: { height: 0, lineHeight: 0 },
  spinnerContainer: { left: 6, marginVertical: 0 },
});

const banner = deepMerge(regular, {
  face: { borderRadius: 4, paddingHorizontal: 15, paddingVertical: 15 },
  text: { textAlign: 'left', marginLeft: 16, height: 'auto', lineHeight: 0 },
  title: textStyle(20, 28, 'bold'),
  description: textStyle(14, 20),
} as const);

/**
 * Each state gets the whole shape, not just its colours, so no state depends on another for its
 * measures.
 */
function button<Shape extends object>(size: Shape, palette: Palette) {
  const state = (colors: Colors) => deepMerge(size, paint(colors));
  return {
    default: state(palette.default),
    pressed: state(palette.pressed),
    disabled: state(palette.disabled),
  };
}

const filled = (scale: typeof blue | typeof red): Palette => ({
  default: { fill: scale[100], label: white },
  pressed: { fill: scale[160], label: white },
  disabled: { fill: gray[50], label: white },
});

/**
 * The disabled state names no spinner, so its spinner falls back to the gray of the label.
 */
const outlined = (fill: string): Palette => ({
  default: { fill, border: black, label: black, spinner: gray[100] },
  pressed: { fill: gray[20], border: gray[50], label: gray[110], spinner: gray[100] },
  disabled: { fill, border: gray[50], label: gray[50] },
});

const povPrimary: Palette = {
  default: { fill: white, label: blue[100] },
  pressed: { fill: clearWhite, border: white, label: white, icon: blue[100] },
  disabled: { fill: blue[160], label: blue[100] },
};

const povSecondary: Palette = {
  default: { fill: clearGray, border: white, label: white },
  pressed: { fill: gray[20], border: gray[50], label: gray[110] },
  disabled: { fill: clearGray, border: blue[160], label: blue[160] },
};

/**
 * The disabled label stays gray[50] from outlined, the same as the fill; that does not show
 * because the one user, transparentIcon, gives text no height.
 */
const borderless: Palette = deepMerge(outlined(clearGray), {
  default: { border: 'transparent' },
  pressed: { border: 'transparent' },
  // In the disabled gray of the others the icon would vanish in this face.
  disabled: { border: 'transparent', fill: gray[50], icon: white, spinner: white },
});

/**
 * The colours are told apart by position alone: resting, pressed, disabled. The last two states
 * hold nothing but the colour that differs from default.
 */
const link = (fontSize: number, lineHeight: number, [color, pressed, disabled]: readonly string[]) =>
  ({
    default: {
      face: {},
      image: {},
      text: {
        ...getFont(),
        fontSize,
        lineHeight,
        color,
        textAlign: 'center',
        textDecorationLine: 'underline',
      },
    },
    pressed: { text: { color: pressed } },
    disabled: { text: { color: disabled } },
  }) as const;

const onLight = [black, gray[110], gray[40]];
const onDark = [white, gray[70], gray[50]];

const theme = {
  buttons: {
    primary: button(regular, filled(blue)),
    primarySmall: button(small, filled(blue)),
    destructive: button(regular, filled(red)),
    destructiveSmall: button(small, filled(red)),
    secondary: button(regular, outlined(white)),
    secondarySmall: button(small, outlined(white)),
    transparent: button(regular, outlined(clearGray)),
    transparentSmall: button(small, outlined(clearGray)),
    povPrimary: button(regular, povPrimary),
    povPrimarySmall: button(small, povPrimary),
    povSecondary: button(regular, povSecondary),
    povSecondarySmall: button(small, povSecondary),
    icon: button(iconOnly, filled(blue)),
    transparentIcon: button(iconOnly, borderless),
    banner: button(banner, filled(blue)),
    link: link(16, 24, onLight),
    linkSmall: link(14, 20, onLight),
    linkWhite: link(16, 24, onDark),
    linkWhiteSmall: link(14, 20, onDark),
  },
};

/**
 * Derived from the keys above, so adding or renaming a variant there changes this type too.
 */
export type ButtonVariant = keyof typeof theme.buttons;

export const composed = composeTheme(theme);

export default theme;
