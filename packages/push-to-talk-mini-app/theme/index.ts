import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { getFont } from '@velmora/xnr-shared-components/typography';
import { StyleSheet } from 'react-native';

export const Colors = {
  assistantPrimary: '#0071dc',
  primaryBlue: ColorScale.blue[100],
  secondary: '#ffc220',
  tooltipYellow: '#fff200',
  black: '#000000',
  white: '#ffffff',
  windowTint: 'rgba(0, 0, 0, 0.54)',
  alertBoxText: '#662b0d',
  alertError: { borderHighlight: '#de1c24' },
  warningBoxTextColor: '#2e2f32',
  warningBoxBorder: '#babbbe',

  screenBackground: '#f7f7f8',
  cardBackground: '#ffffff',
  borderLight: '#e6e7e8',
  horizontalSeparator: '#d8d8d8',
  separatorInactive: '#c7c8cb',
  separatorActive: '#686a70',
  fabColor: '#2e2f32',

  darkestText: '#000000',
  grayText: '#46474a',
  dimGray: '#6b6b6b',
  placeholderText: '#6d6e71',

  pttClockedIn: '#6dd400',
  pttClockedOut: '#5d5e63',
  clockedInBorder: '#2a8703',
  clockedInIndicatorDndBorder: '#f8f8f8',
  disabledCircle: '#e6e7e8',
  dndLabelBackground: '#fbe19B',
  mealLabelBackground: '#e3e4e5',
  pttDialogCircleTint: '#e6f1fc',
  vmCircleTint: '#fce8e9',
  avatarBackground: '#004484',
  filterChip: '#f6f3fd',
  filterChipActive: '#020003',
} as const;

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

export const Fonts = StyleSheet.create({
  heading: text(20, 26),
  title: text(18, 24, 'bold'),
  name: text(16, 20, 'bold'),
  regular: text(16, 22),
  medium: text(14, 20),
  mediumBold: text(14, 20, 'bold'),
  detail: text(14, 20, 'regular', Colors.grayText),
  small: text(12, 16, 'regular', Colors.grayText),
});

export const Metrics = { borderRadiusRounded: 10, buttonRadius: 16, cardRadius: 8, largeMargin: 20 } as const;

const shadow = { boxShadow: '0 2px 3px rgba(0, 0, 0, 0.2)' };
const rounded = Metrics.borderRadiusRounded;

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
