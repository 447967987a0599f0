/*
 * Sets explanatory text in the note colour below a setting. It has bottom padding but none on top,
 * so that it sits close to the row it explains and apart from what follows.
 */
import { Body } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { colors } from '../theme';

/** What the switch above it does. */
export function Note({ children, testID }: { readonly children: string; readonly testID?: string }) {
  return (
    <Body style={styles.note} testID={testID}>
      {children}
    </Body>
  );
}

const styles = StyleSheet.create({
  note: { color: colors.note, paddingHorizontal: 16, paddingBottom: 16 },
});
