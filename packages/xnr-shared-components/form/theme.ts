/*
 * Holds the sizes, colours and fonts of the form controls, sorted by control, state and part.
 * Small builders and shared constants make the entries that several controls have in common.
 * Components read the table through `composed`, with names such as `form.option` and a state that
 * they work out from their props.
 */
import { ColorScale } from '../theme/ColorScale';
import { composeTheme } from '../theme/compose';
import { ROUND } from '../theme/styles';
import { getFont, textStyle, typeScale } from '../typography/fonts';

const { black, blue, gray, red, white } = ColorScale;

const centered = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * A minimum and not a fixed height, so a label of several lines makes its row grow.
 */
const row = {
  flexDirection: 'row',
  alignItems: 'center',
  minHeight: 48,
  paddingVertical: 8,
  gap: 12,
} as const;
/**
 * Growing pushes a mark behind the label to the far end of the row; shrinking lets a long label
 * wrap instead of pushing that mark out.
 */
const label = { ...textStyle(16, 24), color: black, flexGrow: 1, flexShrink: 1 };
/**
 * `ChoiceRow` reads only the background colour of this, so another style added here would not show
 * in its rows.
 */
const pressed = { container: { backgroundColor: gray[10] } };
const muted = { label: { color: gray[50] } };

/**
 * The type of `indicator` is left open because a checkbox passes a tint for its icon, while a
 * radio passes a whole dot with size and colour. The other states name only what differs from
 * `default`.
 */
const mark = <Indicator>(borderRadius: number, indicator: Indicator) => ({
  default: {
    container: {
      ...centered,
      width: 24,
      height: 24,
      borderRadius,
      borderWidth: 1,
      borderColor: black,
      backgroundColor: white,
    },
    indicator,
  },
  checked: { container: { backgroundColor: black } },
  disabled: { container: { borderColor: gray[50] } },
  checkedDisabled: { container: { borderColor: gray[50], backgroundColor: gray[50] } },
});

/**
 * For checkbox and radio rows. The bold label belongs to `checked` alone; a row that is also
 * disabled is listed as muted only.
 */
const choiceRow = () => ({
  default: { container: row, label },
  checked: { label: { ...getFont('bold') } },
  pressed,
  disabled: muted,
  checkedDisabled: muted,
});

/**
 * The track lays out its child in a column, so `alignItems` moves the thumb sideways. With a track
 * of 48, a padding of 2 and a thumb of 24, the thumb goes from 2 to 48 - 2 - 24 = 22.
 */
const switchedOn = (backgroundColor: string) =>
  ({ track: { backgroundColor, alignItems: 'flex-end' } }) as const;

/**
 * The keys are looked up by strings in the components, so a rename here needs one there. An active
 * text field has a border of 2 and a padding of 11 in place of 1 and 12: both add up to 13, so the
 * text does not shift on focus. In `segmented`, the `zIndex` lifts the selected segment above its
 * neighbours, whose borders overlap its own.
 */
const theme = {
  form: {
    checkbox: mark(2, { tintColor: white }),
    checkboxItem: choiceRow(),
    radio: mark(ROUND, { width: 10, height: 10, borderRadius: ROUND, backgroundColor: white }),
    radioItem: choiceRow(),
    toggle: {
      default: {
        track: { width: 48, padding: 2, borderRadius: ROUND, backgroundColor: gray[80] },
        thumb: { width: 24, height: 24, borderRadius: ROUND, backgroundColor: white },
      },
      checked: switchedOn(blue[100]),
      disabled: { track: { backgroundColor: gray[30] } },
      checkedDisabled: switchedOn(blue[40]),
    },
    toggleItem: {
      default: { container: { ...row, paddingHorizontal: 16 }, label },
      pressed,
      disabled: muted,
      checkedDisabled: muted,
    },
    textField: {
      default: {
        container: { marginVertical: 8 },
        label: { ...typeScale.input.label, color: gray[140], marginBottom: 4 },
        box: {
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          minHeight: 52,
          paddingHorizontal: 12,
          borderWidth: 1,
          borderRadius: 4,
          borderColor: gray[80],
          backgroundColor: white,
        },
        input: { ...typeScale.input.field, color: black, flex: 1, minWidth: 0, paddingVertical: 12 },
        placeholder: { color: gray[100] },
        icon: { tintColor: black },
        helperRow: { flexDirection: 'row', gap: 4, marginTop: 4 },
        helper: { ...typeScale.input.error, color: gray[120], flex: 1 },
      },
      active: { box: { borderColor: blue[100], borderWidth: 2, paddingHorizontal: 11 } },
      error: { box: { borderColor: red[100] }, helper: { color: red[110] } },
      errorActive: {
        box: { borderColor: red[100], borderWidth: 2, paddingHorizontal: 11 },
        helper: { color: red[110] },
      },
      disabled: {
        box: { borderColor: gray[50], backgroundColor: gray[5] },
        input: { color: gray[110] },
        icon: { tintColor: gray[50] },
      },
    },
    option: {
      default: { container: { ...row, paddingHorizontal: 16 }, label },
      checked: { container: { backgroundColor: blue[10] }, label: { ...getFont('bold') } },
      pressed,
      disabled: muted,
    },
    segmented: {
      static: { container: { flexDirection: 'row' }, small: { minHeight: 32 } },
      default: {
        segment: {
          ...centered,
          flex: 1,
          minHeight: 44,
          paddingHorizontal: 8,
          borderWidth: 1,
          borderColor: gray[50],
          backgroundColor: white,
        },
        label: { ...textStyle(14, 20), color: black, textAlign: 'center' },
      },
      pressed: { segment: { backgroundColor: gray[10] } },
      selected: {
        segment: { borderColor: blue[100], backgroundColor: blue[10], zIndex: 1 },
        label: { ...getFont('bold'), color: blue[130] },
      },
    },
  },
} as const;

/**
 * Made once when the module loads, so all components hand the same object to `useTheme`.
 */
export const composed = composeTheme(theme);

export default theme;
