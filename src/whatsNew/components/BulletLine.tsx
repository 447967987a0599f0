import type { LocalizedValue } from '@velmora/texts';
import { Body } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useLocalized } from './useLocalized';

interface Props {
  readonly text: LocalizedValue;
  /** Between the bullet and the text. */
  readonly spaces: number;
}

/** Two texts side by side, so that a long line wraps clear of its bullet. */
export function BulletLine({ text, spaces }: Props) {
  const localized = useLocalized();
  return (
    <View style={styles.line}>
      <Body>{`•${' '.repeat(spaces)}`}</Body>
      <Body style={styles.text}>{localized(text)}</Body>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  text: { flex: 1 },
});
