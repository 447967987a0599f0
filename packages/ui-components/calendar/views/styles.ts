import { StyleSheet } from 'react-native';

export const grid = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // The family, not a face: the theme names weights.
  text: { fontFamily: 'Tarnel', textAlign: 'center' },
});
