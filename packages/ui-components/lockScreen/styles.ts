/*
 * Holds the styles shared by all parts of the PIN screen. Text sizes, key heights and some spacing
 * are scaled to the window through the normalize functions, while dots, gaps and the header keep
 * fixed sizes.
 */
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { Platform, StyleSheet } from 'react-native';
import { Blue100, Gray10, TARNEL_BOLD, TARNEL_REGULAR, White } from '../constants';
import { KEYPAD_RADIUS } from './constants';
import { normalizeFontSize, normalizeHeight, normalizeWidth } from './sizes';

/**
 * The sizes are computed once, when the module loads, so a later change of the window does not
 * alter them. The scale stays between 0.8 and 1.1: in a window 750 wide, twice the design, a title
 * of 18 becomes 19.8 and rounds to 20. Three keys of 33.333% stay just under the full width, so
 * the third does not wrap. The keypad and its corner keys share KEYPAD_RADIUS, because a square
 * white key would otherwise cover the rounded corner behind it.
 */
export const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorScale.blue[160] },
  page: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingHorizontal: normalizeWidth(24),
  },
  content: { flexGrow: 1, justifyContent: 'space-between', paddingTop: normalizeHeight(40) },

  header: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  headerTitle: { flexGrow: 1, fontFamily: TARNEL_BOLD, fontSize: normalizeFontSize(20), color: White },
  signOut: { flexShrink: 1 },
  link: { textAlign: 'center', fontSize: normalizeFontSize(16), color: White },

  titleBlock: { minHeight: normalizeHeight(96), alignItems: 'center', gap: 8 },
  title: { fontFamily: TARNEL_BOLD, fontSize: normalizeFontSize(18), textAlign: 'center', color: White },
  subtitle: {
    fontFamily: TARNEL_REGULAR,
    fontSize: normalizeFontSize(16),
    textAlign: 'center',
    color: White,
  },

  pad: { flexGrow: 1 },
  dots: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingVertical: 16,
  },
  dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 2, borderColor: Blue100 },
  filledDot: { backgroundColor: Blue100 },
  keys: { flexDirection: 'row', flexWrap: 'wrap', borderRadius: KEYPAD_RADIUS, backgroundColor: Gray10 },
  key: {
    width: '33.333%',
    minHeight: normalizeHeight(65),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: White,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Platform.OS === 'android' ? ColorScale.gray[20] : Gray10,
  },
  digit: { fontFamily: TARNEL_REGULAR, fontSize: normalizeFontSize(32), color: Blue100, userSelect: 'none' },

  // As high with the button as without it, so that the keys never move under a finger.
  cta: { minHeight: normalizeHeight(104), justifyContent: 'center' },
  forgotPin: { alignSelf: 'center' },
});
