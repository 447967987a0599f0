/*
 * Styles for a card that sits at the bottom of the screen over a dimmed backdrop, which is why
 * just its top corners are rounded.
 */
import { StyleSheet } from 'react-native';
import { Black, Gray140, Gray160, TARNEL_BOLD, TARNEL_REGULAR, White } from '../constants';

/**
 * Two buttons share a row from a width of 200 up: 96 + 96 + the gap of 8 makes 200. In a narrower
 * row they wrap.
 */
export const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { backgroundColor: Black, opacity: 0.6, cursor: 'auto', outlineWidth: 0 },
  card: {
    padding: 16,
    paddingTop: 24,
    gap: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: White,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.25)',
  },
  title: { fontFamily: TARNEL_BOLD, fontSize: 18, lineHeight: 24, textAlign: 'center', color: Gray160 },
  subtitle: { fontFamily: TARNEL_REGULAR, fontSize: 16, lineHeight: 20, color: Gray140 },
  buttonRow: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, marginTop: 8 },
  // Half the row less half the gap. A longer label widens its button, and the row wraps.
  button: { minWidth: '48%', maxWidth: '100%' },
  oneOfTwo: { flexGrow: 1 },
});
