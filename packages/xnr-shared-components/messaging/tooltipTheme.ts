/*
 * Styles for a yellow bubble whose arrow is a small triangle made of borders. The static group
 * holds the bubble, the margin that leaves room for the arrow on each side, and one arrow position
 * per side or corner. The default and removable groups style the text and icon, and removable
 * lists only what differs: narrower text and an icon that is displayed.
 */
import { ColorScale } from '../theme/ColorScale';
import { shadowLarge } from '../theme/shadows';
import { ROUND } from '../theme/styles';
import { textStyle } from '../typography/fonts';

const fill = ColorScale.yellow[100];
/**
 * Used as border width, offset and margin alike, so the arrow just fills the gap kept for it.
 */
const ARROW = 8;

/**
 * With no top border and only the bottom one coloured, a triangle 16 wide and 8 high points up
 * from the top edge.
 */
const above = { top: -ARROW, borderTopWidth: 0, borderBottomColor: fill };
const below = { bottom: -ARROW, borderBottomWidth: 0, borderTopColor: fill };
/**
 * A side arrow is 16 high, so pulling it up by 8 puts its middle, not its top, at half height.
 */
const halfwayDown = { top: '50%', marginTop: -ARROW } as const;

export const tooltip = {
  static: {
    container: {
      ...shadowLarge,
      backgroundColor: fill,
      flexDirection: 'column',
      borderRadius: 4,
      padding: 8,
      alignSelf: 'flex-start',
    },
    containerTop: { marginTop: ARROW },
    containerLeft: { marginLeft: ARROW },
    containerRight: { marginRight: ARROW },
    containerBottom: { marginBottom: ARROW },
    arrow: { position: 'absolute', borderWidth: ARROW, borderColor: 'transparent' },
    top: { ...above, alignSelf: 'center' },
    topLeft: { ...above, left: 16 },
    topRight: { ...above, right: 16 },
    right: { ...halfwayDown, right: -ARROW, borderRightWidth: 0, borderLeftColor: fill },
    bottom: { ...below, alignSelf: 'center' },
    bottomLeft: { ...below, left: 16 },
    bottomRight: { ...below, right: 16 },
    left: { ...halfwayDown, left: -ARROW, borderLeftWidth: 0, borderRightColor: fill },
  },
  default: {
    textContainer: { flexDirection: 'row' },
    text: { ...textStyle(14, 20, 'bold'), textAlign: 'center', padding: 8, minWidth: 58, maxWidth: 279 },
    iconContainer: { borderRadius: ROUND, padding: 4, display: 'none' },
    icon: {},
  },
  removable: {
    text: { minWidth: 30, maxWidth: 243 },
    iconContainer: { display: 'flex', alignSelf: 'flex-start' },
  },
  underlayColor: 'rgba(255, 255, 255, 0.5)',
} as const;
