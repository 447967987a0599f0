import { Snackbar, SpinnerCover } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { testId } from '../constants';

/** Covers its parent, so that nothing below can be pressed meanwhile. */
export const SpinnerLayer = () => <SpinnerCover style={styles.cover} />;

export const SnackBarMessage = ({ message }: { readonly message: string }) => (
  <Snackbar {...testId('snackbar')} style={styles.message}>
    {message}
  </Snackbar>
);

const styles = StyleSheet.create({
  cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
  message: { pointerEvents: 'none' },
});
