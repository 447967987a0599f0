import { StyleSheet } from 'react-native';
import { Colors } from './Colors';
import { isBrowser, Metrics } from './measures';

const shadow = { boxShadow: `0 1px 3px ${Colors.blackTint15}, 0 0 1px ${Colors.blackTint20}` };

export const ApplicationStyles = StyleSheet.create({
  shadow,
  card: { ...shadow, backgroundColor: Colors.card.background, borderRadius: Metrics.radius.card },
});

/** A background of colour stops from top to bottom. */
export const gradient = (stops: string) => ({
  [isBrowser ? 'backgroundImage' : 'experimental_backgroundImage']: `linear-gradient(${stops})`,
});

/** What nearly every card and screen arranges itself with. */
export const layout = StyleSheet.create({
  // In a browser, a text is at least as wide as its longest word unless told otherwise.
  fill: { flex: 1, minWidth: 0 },
  shrink: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Metrics.margins.base },
  spread: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Metrics.margins.base,
  },
  stack: { gap: Metrics.margins.base },
  centered: { alignItems: 'center', justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  padded: { padding: Metrics.margins.large },
  block: { padding: Metrics.margins.large, backgroundColor: Colors.white },
  ruleAbove: { borderTopWidth: Metrics.borderWidthRegular, borderTopColor: Colors.border.light },
  ruleBelow: { borderBottomWidth: Metrics.borderWidthRegular, borderBottomColor: Colors.border.light },
  boxed: {
    borderWidth: Metrics.borderWidthRegular,
    borderColor: Colors.border.light,
    borderRadius: Metrics.radius.chip,
  },
  pressed: { opacity: 0.6 },
});
