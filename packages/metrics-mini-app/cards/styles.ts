import { StyleSheet } from 'react-native';

export const styles = StyleSheet.create({
  // The widget pads its right edge, so that two cards in a row are as far apart as each is from the edge.
  place: { flexGrow: 1, marginLeft: 16, marginVertical: 8 },
  card: { flexGrow: 1, borderRadius: 8 },
  loading: { minHeight: 140, alignItems: 'center', justifyContent: 'center' },
  sectionTitle: { marginHorizontal: 16, marginTop: 8 },
  valueRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 6 },
  pair: { flexDirection: 'row', columnGap: 48 },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', columnGap: 12 },
  shrinks: { flexShrink: 1 },
  verdict: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  scores: { flexDirection: 'row', alignItems: 'flex-start' },
  star: { marginBottom: 10 },
  progress: { marginTop: 4 },
});
