/*
 * Styles shared by the header bar and its back button, whose measures depend on each other.
 */
import { Platform, StyleSheet } from 'react-native';
import { PrimaryColor, TARNEL_BOLD } from '../constants';

/**
 * The title starts at 52, just past the left side's 16 + 24 for the chevron + 11 = 51. Change one
 * of these and the title's left must follow.
 */
export const styles = StyleSheet.create({
  primaryHeader: { backgroundColor: PrimaryColor, elevation: 0 },
  headerTitleContainer: {
    position: 'absolute',
    left: 52,
    right: 16,
    top: 0,
    bottom: 0,
    marginStart: 0,
    marginHorizontal: 0,
  },
  headerTitle: {
    fontSize: 18,
    ...Platform.select({
      ios: { fontFamily: 'Tarnel', fontWeight: 'bold' },
      default: { fontFamily: TARNEL_BOLD, fontWeight: 'normal' },
    }),
  },
  tightTitle: { fontSize: 15 },
  headerLeftStyle: { paddingLeft: 16, paddingRight: 11 },
  headerRightStyle: { paddingStart: 12, paddingEnd: 16 },
  // A target of 48 that takes only the chevron's room.
  backStyle: { width: 48, height: 48, justifyContent: 'center', marginHorizontal: -12, marginVertical: 0 },
});
