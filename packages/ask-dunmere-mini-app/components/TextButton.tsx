import { Touchable, type TouchableProps } from '@velmora/xnr-shared-components/Touchable';
import { Colors, layout } from '../theme';
import { Text } from './Text';

/** Underlined words that can be pressed, with room for a gloved finger around them. */
export const TextButton = ({ children, ...others }: TouchableProps) => (
  <Touchable hitSlop={12} pressedStyle={layout.pressed} {...others}>
    <Text underline color={Colors.black}>
      {children}
    </Text>
  </Touchable>
);
