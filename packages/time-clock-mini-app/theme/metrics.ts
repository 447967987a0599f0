import { Metrics } from '@velmora/xnr-shared-components/metrics';
import { Dimensions, Platform } from 'react-native';

const { width, height } = Dimensions.get('window');

export const metrics = {
  ...Metrics,
  margins: { ...Metrics.margins, zero: 0, xlarge: 24, xxlarge: 32, xxxlarge: 48, chatBubbleEnd: 112 },
  icons: { ...Metrics.icons, xtiny: 18, smallMedium: 28, mediumLarge: 40 },
  images: { ...Metrics.images, xl: 120, logo: 200 },

  marginHorizontal: 8,
  marginVertical: 8,
  smallMargin: 4,
  baseMargin: 8,
  doubleBaseMargin: 16,
  largeMargin: 20,
  tripleBaseMargin: 24,
  section: 24,
  doubleSection: 48,
  scollViewPadding: 100,

  horizontalLineHeight: 1,
  warningBoxRadius: 4,
  buttonRadius: 16,
  cardRadius: 16,
  chipRadius: 16,
  modalRadius: 20,
  badgeRadius: 24,
  circleRadius: 1000,
  clockedCircleSize: 10,
  clockedCirclePositionInsideAvatar: 42,

  navBarHeight: Platform.OS === 'ios' ? 64 : 54,
  headerHeight: 56,
  subHeaderHeight: 32,
  /** The least height and width that a gloved finger can hit. */
  touchTarget: 48,

  /** Of the upright window, however the device was held when the app started. */
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
} as const;
