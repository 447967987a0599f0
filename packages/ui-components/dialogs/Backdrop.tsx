import { Pressable, StyleSheet } from 'react-native';
import { styles } from './styles';

interface BackdropProps {
  readonly onPress?: () => void;
  readonly testID?: string;
}

/** Dims what lies behind a card. Keyboards and screen readers use the card's own buttons. */
export function Backdrop({ onPress, ...marks }: BackdropProps) {
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, styles.backdrop]}
      onPress={() => onPress?.()}
      {...marks}
    />
  );
}
