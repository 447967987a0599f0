/*
 * Holds the row, title and faded styles shared by the side menu's views, so a change here reaches
 * them all.
 */
import { StyleSheet } from 'react-native';
import { Gray140, TARNEL_REGULAR } from '../../constants';

export const rowStyles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  title: { flexShrink: 1, fontFamily: TARNEL_REGULAR, fontSize: 16, color: Gray140 },
  notAllowed: { opacity: 0.4 },
});
