/*
 * Styles for a row of tabs, exported both as the plain tree and as the result of composeTheme. The
 * default tab already holds the 3-high indicator in a transparent colour. The selected state
 * therefore only recolours it and makes the text bold, and the bar takes up no new room when the
 * selection moves.
 */
import { ColorScale } from '../theme/ColorScale';
import { composeTheme } from '../theme/compose';
import { ROUND } from '../theme/styles';
import { getFont, textStyle } from '../typography/fonts';

const theme = {
  navigation: {
    tabs: { static: { container: { flex: 1, flexDirection: 'row' } } },
    tab: {
      default: {
        container: {
          paddingTop: 13,
          paddingBottom: 13,
          paddingHorizontal: 16,
          textAlign: 'center',
          backgroundColor: ColorScale.white,
          borderBottomWidth: 1,
          borderStyle: 'solid',
          borderBottomColor: ColorScale.gray[10],
        },
        text: { ...textStyle(15, 20), textAlign: 'center' },
        indicator: {
          position: 'absolute',
          height: 3,
          bottom: 0,
          left: 4,
          right: 4,
          borderTopLeftRadius: ROUND,
          borderTopRightRadius: ROUND,
          borderWidth: 0,
          backgroundColor: 'transparent',
        },
      },
      selected: { indicator: { backgroundColor: ColorScale.blue[100] }, text: getFont('bold') },
    },
  },
} as const;

/**
 * Composed once, when the module loads, from the same tree as the default export.
 */
export const composed = composeTheme(theme);

export default theme;
