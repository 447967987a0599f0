/*
 * Draws a row that can be checked, and the mark at its start. Neither component keeps state:
 * `selected` comes from the parent and a press only reports the row's text, so the mark changes
 * once the parent passes a new value.
 */
import { Touchable, type TouchableProps } from '@velmora/xnr-shared-components/Touchable';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Colors, layout, Metrics } from '../theme';
import { Icon, type IconProps } from './Icon';
import { Text } from './Text';

interface Mark {
  readonly selected: boolean;
  readonly iconSelected?: string;
  readonly iconUnselected?: string;
}

interface ToggleIconProps extends Mark {
  readonly selectedStyle?: IconProps['style'];
  readonly unselectedStyle?: IconProps['style'];
}

/**
 * Give both icon names together for another pair, such as `radio-button-checked` and
 * `radio-button-unchecked`. Names that `ToggleItem` passes on as undefined still get the defaults.
 */
export const ToggleIcon = ({
  selected,
  iconSelected = 'check-box',
  iconUnselected = 'check-box-outline-blank',
  selectedStyle,
  unselectedStyle,
}: ToggleIconProps) =>
  selected ? (
    <Icon icon={iconSelected} color={Colors.blue006} style={selectedStyle} />
  ) : (
    <Icon icon={iconUnselected} color={Colors.blue031} style={unselectedStyle} />
  );

/** What it does not know goes to the row. */
interface ToggleItemProps extends Mark, Omit<TouchableProps, 'onPress' | 'ref'> {
  readonly text: string;
  /**
   * Receives the text of the row, so one handler can serve a whole list as long as the texts
   * differ.
   */
  readonly onPress: (text: string) => void;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly textSelectedStyle?: StyleProp<TextStyle>;
  readonly iconStyle?: IconProps['style'];
  /**
   * Used in place of `iconStyle` while selected, whereas `textSelectedStyle` is added on top of
   * `textStyle`.
   */
  readonly iconSelectedStyle?: IconProps['style'];
}

export function ToggleItem({
  text,
  selected,
  iconSelected,
  iconUnselected,
  onPress,
  style,
  textStyle,
  textSelectedStyle,
  iconStyle,
  iconSelectedStyle,
  ...others
}: ToggleItemProps) {
  // `others` follows the role, so a caller can announce the row as something else, such as a radio
  // button.
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={selected}
      pressedStyle={layout.pressed}
      {...others}
      onPress={() => onPress(text)}
      style={[styles.row, style]}
    >
      <ToggleIcon
        {...{ selected, iconSelected, iconUnselected }}
        selectedStyle={iconSelectedStyle}
        unselectedStyle={iconStyle}
      />
      <Text
        bold={selected}
        color={Colors.blue031}
        style={[layout.fill, textStyle, selected && textSelectedStyle]}
      >
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Metrics.margins.medium, minHeight: 48 },
});
