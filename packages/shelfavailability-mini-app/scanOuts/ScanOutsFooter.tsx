/*
 * Shows the number of outs and the "Done" button, with the reason above them when the last attempt
 * failed. `removalMessage` floats above the footer, out of the layout, so the bar does not jump
 * when it comes and goes. Everything arrives by props, and a press only calls `onDone`.
 */
import { MessageError, Snackbar, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '../constants';
import { useTexts } from '../texts';
import { DoneButton, type DoneProps, failureOf } from './DoneButton';

interface Props extends DoneProps {
  /**
   * Counts items only. With two labels still being looked up and no item it is 0, which keeps
   * "Done" disabled.
   */
  readonly totalItemScanned: number;
  readonly removalMessage?: string;
}

export function ScanOutsFooter({ totalItemScanned, removalMessage, ...done }: Props) {
  const t = useTexts();
  const failure = failureOf(done);
  return (
    <View style={styles.footer}>
      {removalMessage ? <Snackbar style={styles.snackbar}>{removalMessage}</Snackbar> : null}
      {failure && <MessageError>{t(`${failure}.message`)}</MessageError>}
      <View style={styles.bar}>
        <Subheader2 style={styles.count} aria-live="polite">
          {t('scanOutsFooter.outsScanned', { outsScanned: totalItemScanned })}
        </Subheader2>
        <DoneButton {...done} style={styles.button} disabled={totalItemScanned === 0} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: COLORS.divider,
    backgroundColor: COLORS.white,
  },
  // It lies over the tiles, which must still take presses.
  snackbar: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: '100%',
    marginBottom: 8,
    pointerEvents: 'none',
  },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
  },
  count: { flexGrow: 1 },
  button: { alignSelf: 'center' },
});
