import { Spinner } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../theme';

/** Covers its screen, but not the header: the way back stays open. */
export const Loading = () => (
  <View style={styles.cover}>
    <Spinner testID="spinner" color={Colors.assistantPrimary} />
  </View>
);

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.windowTint,
  },
});
