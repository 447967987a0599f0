import { Snackbar, SpinnerCover } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { testId } from '../constants';

/** Covers its parent, so that nothing below can be pressed meanwhile. */
export const SpinnerLayer = () => <SpinnerCover style={styles.cover} />;

export function SnackBarMessage({ message }: { readonly message: string }) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.bottom, { marginBottom: insets.bottom }]}>
      <Snackbar {...testId('snackbar')}>{message}</Snackbar>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
  bottom: { position: 'absolute', left: 5, right: 5, bottom: 8, pointerEvents: 'none' },
});
