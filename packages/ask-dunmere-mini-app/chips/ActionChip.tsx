/*
 * Draws one suggestion as a bordered chip with an optional icon before its text. It holds no state
 * and decides nothing about the press: whoever renders it supplies onPress, which is how the typed
 * chips give it their own actions.
 */
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { getTestProps } from '../components/getTestProps';
import { Icon, type IconProps } from '../components/Icon';
import { Text } from '../components/Text';
import type { Suggestion } from '../model/messages';
import { Colors, layout, Metrics } from '../theme';

/**
 * The style props adjust the container, the text and the icon separately.
 */
export interface ActionChipProps extends Suggestion {
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly iconStyle?: IconProps['style'];
}

/**
 * Later styles win, so containerStyle can override even the highlighted look.
 */
export function ActionChip({
  text,
  icon,
  onPress,
  highlight,
  containerStyle,
  textStyle,
  iconStyle,
}: ActionChipProps) {
  // Shared by icon and text, so that both change together when the chip is highlighted.
  const color = highlight ? Colors.blue006 : Colors.gray2e2;
  return (
    <Touchable
      {...getTestProps('ActionChip', text)}
      onPress={onPress}
      style={[layout.row, styles.chip, highlight && styles.highlighted, containerStyle]}
      pressedStyle={layout.pressed}
    >
      {icon ? <Icon icon={String(icon)} size={Metrics.icons.xxtiny} color={color} style={iconStyle} /> : null}
      <Text color={color} style={textStyle}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 44,
    paddingHorizontal: Metrics.margins.medium,
    borderWidth: Metrics.borderWidthRegular,
    borderColor: Colors.chat.messageBorder,
    borderRadius: Metrics.radius.chip,
    backgroundColor: Colors.white,
  },
  highlighted: { borderColor: Colors.blue006, backgroundColor: Colors.grayF2 },
});
