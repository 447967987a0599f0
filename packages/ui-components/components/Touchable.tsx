import type { ReactNode } from 'react';
import { Platform, Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'hitSlop' | 'onPress'> {
  readonly onPress?: () => void;
  /** How far beyond its edges it still takes a press, so that a gloved finger hits a small glyph. */
  readonly reach?: number;
  readonly pressedOpacity?: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

export function Touchable({
  onPress,
  reach,
  pressedOpacity = 0.5,
  style,
  children,
  ...rest
}: TouchableProps) {
  return (
    <Pressable
      role="button"
      hitSlop={reach}
      onPress={() => onPress?.()}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
      {...rest}
    >
      {children}
      {/* Browsers know no hitSlop, but a press on a child that juts out counts. */}
      {Platform.OS === 'web' && reach ? <View style={{ position: 'absolute', inset: -reach }} /> : null}
    </Pressable>
  );
}
