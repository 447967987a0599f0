import type { KeyboardEvent, ReactNode, Ref } from 'react';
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

const TAKES_SPACE_BAR = /^(checkbox|menuitem|option|radio|switch|tab)$/;

function pressWithSpaceBar(event: KeyboardEvent<HTMLElement>) {
  const { key, repeat, target, currentTarget } = event;
  if (key !== ' ' || target !== currentTarget) return;
  if (!TAKES_SPACE_BAR.test(currentTarget.getAttribute('role') ?? '')) return;
  event.preventDefault(); // It would scroll.
  if (!repeat) currentTarget.click();
}

// The browser's pressable waits 50 ms before it shows a press, and has the space bar press nothing but buttons.
const IN_BROWSER = isWeb ? { delayPressIn: 0, onKeyDown: pressWithSpaceBar } : undefined;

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
      {...IN_BROWSER}
      {...others}
      hitSlop={hitSlop}
      style={pressedStyle ? ({ pressed }) => [style, pressed && pressedStyle] : style}
    >
      {isWeb && hitSlop ? <View style={reachOf(hitSlop)} /> : null}
      {children}
    </Pressable>
  );
}
