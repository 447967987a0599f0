import { Touchable, type TouchableProps } from '@velmora/xnr-shared-components/Touchable';

export interface PressAreaProps extends Omit<TouchableProps, 'onPress' | 'pressedStyle'> {
  readonly onPress?: () => void;
  readonly pressedOpacity?: number;
}

/** Dims under a finger, and keeps the press event from handlers that callers have passed in. */
export function PressArea({ onPress, pressedOpacity = 0.5, ...rest }: PressAreaProps) {
  return <Touchable {...rest} pressedStyle={{ opacity: pressedOpacity }} onPress={() => onPress?.()} />;
}
