/*
 * Draws a warning text with an icon after it, in a row that has the alert role so that screen
 * readers can announce it. Long text shrinks and wraps, which leaves room for the icon.
 */
import { Body, ExclamationCircleIcon } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { colors, metrics } from '../../theme';

/** Stands under a choice without which a request cannot go out. */
export const MissingChoice = ({ children }: { readonly children: string }) => (
  <View role="alert" style={styles.row}>
    <Body style={styles.text}>{children}</Body>
    <ExclamationCircleIcon size={16} color={colors.fireText} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: metrics.margins.base },
  text: { flexShrink: 1, color: colors.fireText },
});
