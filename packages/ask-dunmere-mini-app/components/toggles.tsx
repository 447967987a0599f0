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

interface ToggleItemProps extends Mark, Pick<TouchableProps, 'style' | 'testID' | 'accessibilityRole'> {
  readonly text: string;
  readonly onPress: (text: string) => void;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly textSelectedStyle?: StyleProp<TextStyle>;
  readonly iconStyle?: IconProps['style'];
  readonly iconSelectedStyle?: IconProps['style'];
}

export function ToggleItem({
  text,
  selected,
  onPress,
  accessibilityRole = 'checkbox',
  ...props
}: ToggleItemProps) {
  return (
    <Touchable
      testID={props.testID}
      accessibilityRole={accessibilityRole}
      aria-checked={selected}
      onPress={() => onPress(text)}
      style={[styles.row, props.style]}
      pressedStyle={layout.pressed}
    >
      <ToggleIcon
        selected={selected}
        iconSelected={props.iconSelected}
        iconUnselected={props.iconUnselected}
        selectedStyle={props.iconSelectedStyle}
        unselectedStyle={props.iconStyle}
      />
      <Text
        bold={selected}
        color={Colors.blue031}
        style={[layout.fill, props.textStyle, selected && props.textSelectedStyle]}
      >
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Metrics.margins.medium, minHeight: 48 },
});
