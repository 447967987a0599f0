import type { ReactNode, Ref } from 'react';
import {
  type Insets,
  Pressable,
  type PressableProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { isWeb } from '../theme/values';

export interface TouchableProps extends Omit<PressableProps, 'children' | 'style'> {
  readonly children?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  /** Laid over `style` while a finger is down. */
  readonly pressedStyle?: StyleProp<ViewStyle>;
  readonly ref?: Ref<View>;
}

// The browser's pressable waits 50 ms before it shows a press.
const AT_ONCE = isWeb ? { delayPressIn: 0 } : undefined;

function reachOf(hitSlop: number | Insets): ViewStyle {
  const outside = (side: keyof Insets) => -(typeof hitSlop === 'number' ? hitSlop : (hitSlop[side] ?? 0));
  return {
    position: 'absolute',
    top: outside('top'),
    right: outside('right'),
    bottom: outside('bottom'),
    left: outside('left'),
  };
}

/** A pressable (a button unless told otherwise) that answers at once and has `hitSlop` in the browser too. */
export function Touchable({ style, pressedStyle, hitSlop, children, ...others }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...AT_ONCE}
      {...others}
      hitSlop={hitSlop}
      style={pressedStyle ? ({ pressed }) => [style, pressed && pressedStyle] : style}
    >
      {isWeb && hitSlop ? <View style={reachOf(hitSlop)} /> : null}
      {children}
    </Pressable>
  );
}
