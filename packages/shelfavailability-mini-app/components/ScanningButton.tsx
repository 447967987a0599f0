/*
 * Wraps the primary button with a least height scaled by normalizeHeight. The caller's style comes
 * second and wins where both set a property. A testID of "Start-Scanning" becomes
 * "Start-Scanning-Btn".
 */
import { normalizeHeight } from '@velmora/ui-components/sizes';
import { PrimaryButton } from '@velmora/xnr-shared-components';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface Props {
  readonly testID: string;
  readonly title: string;
  readonly onPress: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

export const ScanningButton = ({ testID, title, onPress, style }: Props) => (
  <PrimaryButton testID={`${testID}-Btn`} style={[styles.button, style]} onPress={onPress}>
    {title}
  </PrimaryButton>
);

const styles = StyleSheet.create({ button: { minHeight: normalizeHeight(40) } });
