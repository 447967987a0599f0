import { StyleSheet } from 'react-native';

export const shared = StyleSheet.create({
  panel: { gap: 16 },
  // Below the back button, where a title would stand.
  untitledPanel: { gap: 16, paddingTop: 40 },
  panelTitle: { textAlign: 'center' },
  centred: { textAlign: 'center', fontSize: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
  step: { gap: 12 },
});
