import { PrimaryButton, SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { metrics } from '../theme';

interface LargeButtonProps {
  readonly primary?: boolean;
  readonly disabled?: boolean;
  readonly loading?: boolean;
  readonly onPress: () => void;
  readonly testID?: string;
  readonly children: string;
}

/** For gloves, and for labels that need a second line. It takes its share of a `ButtonRow`. */
export function LargeButton({ primary, onPress, ...button }: LargeButtonProps) {
  const Button = primary ? PrimaryButton : SecondaryButton;
  return (
    <Button
      block
      style={styles.button}
      textProps={{ style: styles.label }}
      onPress={() => onPress()}
      {...button}
    />
  );
}

export const ButtonRow = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: metrics.margins.medium },
  button: { flex: 1 },
  label: { height: 'auto', lineHeight: 20, marginVertical: 13, marginHorizontal: -metrics.margins.medium },
});
