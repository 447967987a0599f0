import { Spinner, SpinnerCover } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { Colors } from '../theme';

/** Covers its screen, but not the header: the way back stays open. */
export const Loading = () => (
  <SpinnerCover style={styles.cover}>
    <Spinner testID="spinner" color={Colors.assistantPrimary} />
  </SpinnerCover>
);

const styles = StyleSheet.create({
  cover: { backgroundColor: Colors.windowTint },
});
