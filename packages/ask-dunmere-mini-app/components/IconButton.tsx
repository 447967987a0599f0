/*
 * Puts an icon, with an optional caption under it, into a pressable area of at least 44 by 44
 * points, however small the icon is.
 */
import { Touchable, type TouchableProps } from '@velmora/xnr-shared-components/Touchable';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Colors, layout } from '../theme';
import { Icon, type IconProps } from './Icon';
import { Text } from './Text';

interface Props extends TouchableProps, Omit<IconProps, 'style'> {
  /** Under the icon. Without one, give an `accessibilityLabel`. */
  readonly title?: string;
  readonly iconStyle?: IconProps['style'];
  readonly titleStyle?: StyleProp<TextStyle>;
}

/**
 * `disabled` stays in `others`, so it reaches the `Touchable` and is also read here to dim the
 * button. An undefined `size` or `color` lets `Icon` apply its own default.
 */
export function IconButton({ icon, size, color, iconStyle, title, titleStyle, style, ...others }: Props) {
  return (
    <Touchable
      {...others}
      style={[layout.centered, styles.reach, others.disabled && styles.disabled, style]}
      pressedStyle={layout.pressed}
    >
      <Icon icon={icon} size={size} color={color} style={iconStyle} />
      {title ? (
        <Text size="small" color={Colors.black} style={titleStyle}>
          {title}
        </Text>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({ reach: { minWidth: 44, minHeight: 44 }, disabled: { opacity: 0.5 } });
