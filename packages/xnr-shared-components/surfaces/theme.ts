/*
 * Holds the look of cards, dividers, skeletons, collapsible rows, sheets and menus as one nested
 * constant, ordered by family, component, variant and part. While the module loads, `composeTheme`
 * lays the variants over their component's `default` inside that same object. Importers therefore
 * get finished variants from either export, and a component can read one variant without merging
 * it with `default` itself.
 */
import { ColorScale } from '../theme/ColorScale';
import { composeTheme } from '../theme/compose';
import { shadowLarge, shadowMedium, shadowNone, shadowSmall } from '../theme/shadows';
import { ROUND } from '../theme/styles';
import { textStyle } from '../typography/fonts';

const { gray, white } = ColorScale;

/**
 * `as const` only makes the types readonly; the variants in this object are still filled in below.
 * For example, `card.elevation1.container` ends with radius 8, the white background and the small
 * shadow, and `divider.block.line` keeps height 1 but has margin 0.
 */
const theme = {
  layout: {
    card: {
      static: { inset: { padding: 16 } },
      default: { container: { borderRadius: 8, backgroundColor: white } },
      elevation0: { container: shadowNone },
      elevation1: { container: shadowSmall },
      elevation2: { container: shadowMedium },
    },
    divider: {
      default: { line: { height: 1, alignSelf: 'stretch', marginHorizontal: 16, backgroundColor: gray[20] } },
      block: { line: { marginHorizontal: 0 } },
    },
    skeleton: {
      default: { bar: { height: 16, minWidth: 40, borderRadius: 4, backgroundColor: gray[20] } },
    },
    collapse: {
      default: {
        header: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, padding: 16 },
        titles: { flex: 1 },
        title: textStyle(16, 24, 'bold'),
        subtitle: { color: gray[120] },
        content: { paddingHorizontal: 16, paddingBottom: 16 },
      },
      pressed: { header: { backgroundColor: gray[10] } },
    },
    sheet: {
      default: {
        container: {
          ...shadowLarge,
          backgroundColor: white,
          borderTopLeftRadius: 16,
          borderTopRightRadius: 16,
        },
        grip: {
          alignSelf: 'center',
          width: 40,
          height: 4,
          marginTop: 8,
          borderRadius: ROUND,
          backgroundColor: gray[50],
        },
        header: {
          flexDirection: 'row',
          alignItems: 'center',
          minHeight: 52,
          paddingLeft: 16,
          paddingRight: 8,
        },
        title: { ...textStyle(18, 24, 'bold'), flex: 1 },
        content: { paddingHorizontal: 16, paddingBottom: 16 },
      },
    },
    menu: {
      default: {
        container: {
          ...shadowLarge,
          minWidth: 160,
          borderWidth: 1,
          borderColor: gray[20],
          paddingVertical: 4,
          borderRadius: 8,
          backgroundColor: white,
        },
      },
    },
  },
} as const;

/**
 * Has a new outer object but the very same `layout`, so a later change to a part shows in both
 * exports.
 */
export const composed = composeTheme(theme);

export default theme;
