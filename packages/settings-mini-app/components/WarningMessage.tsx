/*
 * Puts a warning icon and a message in a padded strip, leaving colours and arrangement to the
 * shared MessageWarning.
 */
import { FontIcon } from '@velmora/ui-components';
import { MessageWarning } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';

interface Props {
  readonly msg: string;
  /**
   * Size of the icon alone, 16 if left out; the error fallback passes 24 because there the message
   * stands for a whole screen.
   */
  readonly iconSize?: number;
  readonly testID?: string;
}

export function WarningMessage({ msg, iconSize = 16, testID }: Props) {
  return (
    <View style={styles.strip} testID={testID}>
      <MessageWarning icon={<FontIcon name="warning" size={iconSize} />}>{msg}</MessageWarning>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { padding: 16 },
});
