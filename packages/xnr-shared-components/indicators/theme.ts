/*
 * Holds the styles of the indicators as one plain object and composes it for useTheme. A component
 * asks for a path such as 'indicator.linear' with a variant, and then takes parts from it by name,
 * so part names here must match those in the components. Variants such as small and delayed list
 * only the values that differ from default. The spinner's styles come from its own folder.
 */
import { spinner } from '../spinner/theme';
import { ColorScale } from '../theme/ColorScale';
import { composeTheme } from '../theme/compose';
import { ROUND } from '../theme/styles';
import { textStyle } from '../typography/fonts';

const { black, blue, gray, green, orange, white } = ColorScale;

const disc = (size: number) => ({ width: size, height: size, borderRadius: ROUND });
/**
 * Without "as const" these words would widen to string, which a style type does not accept.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;
const centeredRow = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * Scrollbar adds the width in per cent, and the limit of 60 caps it. On a line of 240 with three
 * segments a third would be 80; each is cut to 60, and the line spreads the 60 left over as two
 * gaps of 30. A transparent segment lets the grey line show through.
 */
const segment = (color: string) => ({
  backgroundColor: color,
  borderColor: color,
  borderWidth: 0,
  borderRadius: ROUND,
  maxWidth: 60,
});

/**
 * With its margins a dot takes 16 in height. Variants puts the variant's own colour over the
 * black.
 */
const pip = { ...disc(8), backgroundColor: black, marginVertical: 4, marginRight: 8 };

/**
 * Labels are placed by their left edge, so half this width is taken back to centre one on its dot.
 * The first label takes back nothing and the last the whole width, which keeps both within the
 * ends of the line.
 */
const STEP_LABEL_WIDTH = 200;

/**
 * Recolours the three parts that show progress: the filled line, the border round the current dot
 * and the filled dots. Sizes and places stay in default.
 */
const trackerIn = (color: string) => ({
  complete: { backgroundColor: color },
  dotContainerComplete: { borderColor: color },
  dotComplete: { backgroundColor: color },
});

const theme = {
  indicator: {
    scrollbar: {
      default: {
        container: { paddingVertical: 16, paddingHorizontal: 16 },
        line: {
          backgroundColor: gray[20],
          height: 2,
          width: '100%',
          maxWidth: 240,
          borderRadius: ROUND,
          flexDirection: 'row',
          alignSelf: 'center',
          justifyContent: 'space-between',
        },
        segment: segment('transparent'),
        selected: segment(black),
      },
      block: { container: { paddingHorizontal: 0 } },
    },
    circular: {
      static: { radius: 38, ringWidth: 8 },
      default: {
        container: { ...centered, overflow: 'hidden' },
        indicator: { color: gray[80], backgroundColor: gray[20] },
        innerCircle: { backgroundColor: white },
        text: { ...textStyle(18, 24, 'bold'), textAlign: 'center', zIndex: 1 },
        label: { ...textStyle(12, 16), textAlign: 'center', zIndex: 1 },
      },
    },
    linear: {
      default: {
        container: { height: 6, borderRadius: ROUND, overflow: 'hidden', backgroundColor: gray[20] },
        indicator: {
          backgroundColor: gray[80],
          position: 'absolute',
          left: 0,
          height: '100%',
          borderTopLeftRadius: ROUND,
          borderBottomLeftRadius: ROUND,
        },
      },
      small: { container: { height: 3 } },
    },
    ratings: {
      default: {
        container: { ...centeredRow, height: 24, marginRight: 24 },
        text: { marginLeft: 4, lineHeight: 24 },
        link: { marginLeft: 8, lineHeight: 24 },
      },
    },
    spinner,
    progressTracker: {
      default: {
        container: { padding: 16 },
        header: { marginBottom: 16 },
        headerContainer: centeredRow,
        title: { ...textStyle(16, 24, 'bold'), flex: 1 },
        button: { marginVertical: -4 },
        subtitle: { ...textStyle(14, 20), color: gray[100] },
        progress: { height: 2, backgroundColor: gray[30], margin: 3 },
        complete: { height: 2, backgroundColor: blue[100] },
        dotContainer: { ...disc(8), position: 'absolute', top: -3, marginLeft: -3 },
        dotContainerComplete: {
          ...disc(16),
          position: 'absolute',
          top: -7,
          marginLeft: -7,
          padding: 2,
          backgroundColor: white,
          borderWidth: 2,
          borderColor: blue[100],
        },
        dot: { ...disc(8), backgroundColor: gray[30] },
        dotComplete: { ...disc(8), backgroundColor: blue[100] },
        labels: { flexDirection: 'row', height: 16, marginTop: 4 },
        label: {
          ...textStyle(12, 16),
          color: gray[100],
          position: 'absolute',
          width: STEP_LABEL_WIDTH,
          marginLeft: -STEP_LABEL_WIDTH / 2,
          textAlign: 'center',
        },
        labelFirst: { marginLeft: 0, textAlign: 'left' },
        labelLast: { marginLeft: -STEP_LABEL_WIDTH, textAlign: 'right' },
        labelCurrent: { color: gray[160] },
        link: { alignSelf: 'flex-start', marginTop: 16 },
      },
      active: {},
      delayed: trackerIn(orange[100]),
      delivered: trackerIn(green[100]),
    },
    variants: {
      default: {
        container: centeredRow,
        pip,
        lastPip: { ...pip, marginRight: 0 },
        caption: { ...textStyle(12, 16), color: gray[100] },
      },
    },
  },
} as const;

/**
 * Composed once when the module loads, so the components share one object instead of building it
 * on each render.
 */
export const composed = composeTheme(theme);

export default theme;
