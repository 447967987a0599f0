/*
 * Builds the shared text, layout and sheet styles from the colours and metrics. The order of the
 * declarations counts: Fonts comes before ApplicationStyles, which spreads one of its text styles.
 * All of it is computed once, when the module loads.
 */
import { getFont } from '@velmora/xnr-shared-components/typography';
import { Platform, StyleSheet } from 'react-native';
import { Colors } from './colors';
import { Metrics } from './metrics';

export { Colors, Metrics };

/**
 * Feeds the ready text styles below and is also exported as Fonts.size, so a change here reaches
 * both.
 */
const size = { h4: 24, h5: 20, input: 18, regular: 16, medium: 14, small: 12 } as const;

/**
 * The font's fields are spread first, so the size, line height and colour given here win over any
 * of the same name. With two arguments, as in text(16, 22), the weight is regular and the colour
 * is the darkest text.
 */
const text = (
  fontSize: number,
  lineHeight: number,
  weight = 'regular',
  color: string = Colors.darkestText,
) => ({
  ...getFont(weight),
  fontSize,
  lineHeight,
  color,
});

/**
 * The ready styles are spread beside type, size and weight, so a style given one of those names
 * would replace that entry. Fonts.mediumBold is a style, while Fonts.weight.mediumBold is a
 * function that has to be called.
 */
export const Fonts = {
  type: { base: 'Tarnel-Regular', bold: 'Tarnel-Bold' },
  size,
  weight: { mediumBold: () => (Platform.OS === 'android' ? '700' : '500'), bold: 'bold' },

  /** Ready text styles. */
  ...StyleSheet.create({
    heading: text(size.h5, 26),
    title: text(size.input, 24, 'bold'),
    name: text(size.regular, 20, 'bold'),
    regular: text(size.regular, 22),
    medium: text(size.medium, 20),
    mediumBold: text(size.medium, 20, 'bold'),
    detail: text(size.medium, 20, 'regular', Colors.grayText),
    small: text(size.small, 16, 'regular', Colors.grayText),
  }),
} as const;

/**
 * Kept as a plain object so that card can spread it and ApplicationStyles can offer it alone.
 */
const shadow = { boxShadow: '0 2px 3px rgba(0, 0, 0, 0.2)' };
const rounded = Metrics.borderRadiusRounded;

/**
 * firstRow, lastRow and bareRow hold only what differs from listRow and must come after it in a
 * style array, where later entries win. A row that is both first and last takes both and is
 * rounded at all four corners.
 */
export const ApplicationStyles = StyleSheet.create({
  shadow,
  card: { ...shadow, backgroundColor: Colors.cardBackground, borderRadius: Metrics.cardRadius },
  whiteText: { color: Colors.white },
  screen: { flex: 1, backgroundColor: Colors.screenBackground },
  page: { gap: 16, padding: 16, paddingBottom: 40 },
  fill: { flex: 1 },
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  centeredText: { textAlign: 'center' },
  emptyText: { ...Fonts.regular, margin: 32, textAlign: 'center', color: Colors.dimGray },
  // Not half: a dimmed button still has to be read.
  dimmed: { opacity: 0.6 },

  listRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    backgroundColor: Colors.cardBackground,
    borderBottomWidth: 1,
    borderBottomColor: Colors.borderLight,
  },
  firstRow: { borderTopLeftRadius: rounded, borderTopRightRadius: rounded },
  lastRow: { borderBottomLeftRadius: rounded, borderBottomRightRadius: rounded, borderBottomWidth: 0 },
  bareRow: { paddingHorizontal: 0, borderBottomWidth: 0, backgroundColor: 'transparent' },
});

/** Of the sheets in which somebody talks or records. */
export const BottomSheetStyles = StyleSheet.create({
  outer: { flex: 1, backgroundColor: Colors.transparent },
  background: { paddingTop: 96, paddingBottom: 40, paddingHorizontal: 32, backgroundColor: Colors.lighter },
  backgroundContent: { flex: 1 },
  container: { flex: 1, justifyContent: 'flex-end' },
  talkContentContainer: {
    flexShrink: 1,
    paddingTop: Metrics.largeMargin,
    backgroundColor: Colors.white,
    borderTopLeftRadius: Metrics.buttonRadius,
    borderTopRightRadius: Metrics.buttonRadius,
  },
  header: { minHeight: 36, paddingTop: 2, paddingHorizontal: 56 },
  closeButton: { position: 'absolute', top: 0, right: Metrics.largeMargin },
  notice: { paddingHorizontal: 16 },
  sep: { height: 1, marginVertical: 24, marginHorizontal: 32, backgroundColor: Colors.horizontalSeparator },
});
