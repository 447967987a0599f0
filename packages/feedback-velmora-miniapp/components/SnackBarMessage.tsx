/*
 * Tells the user along the bottom edge of its container how something went, or draws nothing
 * without a message type.
 */
import { Snackbar } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import type { SnackBarMessageType } from '../routes';
import { useTexts } from '../texts';

interface SnackBarMessageProps {
  readonly messageType?: SnackBarMessageType;
  readonly testID: string;
}

export function SnackBarMessage({ messageType, testID }: SnackBarMessageProps) {
  const t = useTexts();
  // Past this line, any type but 'error' gets the success text, so a new type needs a case of its
  // own.
  if (!messageType) return null;
  return (
    <Snackbar testID={testID} style={styles.docked}>
      {t(messageType === 'error' ? 'snackbarMessage.error' : 'snackbarMessage.success')}
    </Snackbar>
  );
}

const styles = StyleSheet.create({
  // It may lie over the button that it asks to press again.
  docked: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});
