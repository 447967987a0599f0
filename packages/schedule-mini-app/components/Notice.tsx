/*
 * Provides a message that is shown for 3000 ms and a snackbar to draw it. The snackbar is
 * positioned absolutely, so the content around it does not move.
 */
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { Snackbar } from '@velmora/xnr-shared-components/Snackbar';
import { StyleSheet, View } from 'react-native';

const SHOWN_MS = 3000;

export const useNotice = () => useTimedMessage(SHOWN_MS);

/** A snackbar over the foot of what stands before it. */
export function Notice({ text }: { readonly text?: string }) {
  return <View>{text ? <Snackbar style={styles.snackbar}>{text}</Snackbar> : null}</View>;
}

const styles = StyleSheet.create({
  snackbar: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
