/*
 * Draws a thin grey line across a full-width white row, whose padding keeps 4 clear on each side.
 */
import { StyleSheet, View } from 'react-native';
import { SeperatorGray, White } from '../constants';

export function ListSeperator() {
  return (
    <View style={styles.row}>
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', padding: 4, backgroundColor: White },
  line: { borderBottomWidth: 1, borderBottomColor: SeperatorGray },
});
